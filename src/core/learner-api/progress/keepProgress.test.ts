/*
 * Checks that progress outlives a restart although chapters don't, and that an open lesson keeps
 * its chapters while new ones are published. Both tests drive the real reducers through dispatched
 * actions, without a service. The first carries the `lessonsActive` slice from one store to a
 * second by way of JSON, as a restart would; the second watches one store before and after the
 * lesson is closed.
 */
import { Map } from 'immutable';
import { getLessonProgression } from '@/core/model/lesson/progression';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import {
  byId,
  makeAnswer,
  makeChapter,
  makeLesson,
  makeQuestion,
  makeQuizz,
  makeRecord,
} from '@/core/model/testing/makers';
import {
  CREATE_ACTIVE_LESSON,
  SAVE_CHAPTERS,
  SAVE_LESSON_SHELL,
  SAVE_OPEN_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import { configureStore } from '@/core/store/store';
import { keepProgress } from './keepProgress';

const chapterOf = (...ids: readonly string[]) =>
  makeChapter({ quizz: makeQuizz(ids.map((_id) => makeQuestion({ _id }))) });

it('knows after a new start how far somebody is in a lesson whose chapters have not come', () => {
  const start = () => configureStore()(buildReducers());
  const { dispatch, getState } = start();
  const shells = { type: SAVE_LESSON_SHELL, lessons: byId(makeLesson()) };
  dispatch(shells);
  dispatch({ type: SAVE_CHAPTERS, chapters: { lesson: { chapter: chapterOf('a', 'b') } } });
  const answers = [makeAnswer('a', { type: 'choice-ref', value: 'a' })];
  dispatch({ type: CREATE_ACTIVE_LESSON, payload: makeRecord({ answers }), timestamp: 1 });
  const read = ({ getState: get }: Pick<ReturnType<typeof start>, 'getState'>) => {
    const lesson = getAllAvailableLessons(get()).get('lesson');
    return getLessonProgression(lesson, lesson?.lessonActive);
  };
  // One of two questions is answered: 50 percent, worked out from the chapters.
  expect(read({ getState })).toBe(50);
  dispatch(keepProgress());

  const next = start();
  // Only the records and the noted progress go over, so the second store can't work out the 50
  // itself.
  next.dispatch({
    type: REHYDRATE,
    payload: JSON.parse(JSON.stringify({ lessonsActive: getState().lessonsActive })),
  });
  next.dispatch(shells);
  expect([next.getState().lessonsChapters.chapters, read(next)]).toEqual([Map(), 50]);
});

it('leaves the chapters of an open lesson as they are until it is opened again', () => {
  const { dispatch, getState } = configureStore()(buildReducers());
  const publish = (...ids: readonly string[]) =>
    dispatch({ type: SAVE_CHAPTERS, chapters: { open: { chapter: chapterOf(...ids) }, other: {} } });
  // Counts the questions by their `choices` keys in the JSON: two keys split the text into three
  // pieces, and 3 - 1 = 2.
  const count = () =>
    JSON.stringify(getState().lessonsChapters.chapters.get('open')).split('"choices"').length - 1;
  dispatch({ type: SAVE_OPEN_LESSON, lessonId: 'open' });
  publish('a', 'b');
  publish('b');
  expect(count()).toBe(2);
  // Without a `lessonId` no lesson is open any more, and the next publication gets through.
  dispatch({ type: SAVE_OPEN_LESSON });
  publish('b');
  expect(count()).toBe(1);
});
