/*
 * Checks with the app's reducers that an answer clears a waiting rating only when it belongs to
 * that same rating. Three stars are followed by five: the answer to three leaves five waiting, and
 * the answer to five empties the entry.
 */
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { addLessonRating } from './rating';

it('keeps the stars that somebody gave last until the service has them', () => {
  const store = configureStore()(buildReducers());
  const rate = (score: number) => ({ type: 'review', score, _lessonId: 'fire' }) as const;
  const getWaiting = () => store.getState().lessonsActivity.lessonRatingsTemp.get('fire')?.score;
  store.dispatch(addLessonRating(rate(3)));
  store.dispatch(addLessonRating(rate(5)));
  store.dispatch({ type: 'RATE_LESSON_RESOLVED', originalData: rate(3) });
  expect(getWaiting()).toBe(5);
  store.dispatch({ type: 'RATE_LESSON_RESOLVED', originalData: rate(5) });
  expect(getWaiting()).toBeUndefined();
});
