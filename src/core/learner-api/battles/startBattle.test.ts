/*
 * Checks, against a store built from the real reducers, when starting a battle hands back the one
 * already there and when it makes a new one. Battles are compared by clientId: the same opponent
 * gets the same battle until a question in it is answered, while another opponent gets a separate
 * one.
 */
import { getUserBattleLessonActive } from '@/core/model/battle/rules';
import {
  byId,
  makeAnswer,
  makeChapter,
  makeLesson,
  makeQuestion,
  makeQuizz,
} from '@/core/model/testing/makers';
import { FETCH_USER_PROFILE, SAVE_LESSON_SHELL } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import { addQuizzAnswer } from '../progress/actions';
import { startBattle } from './requests';

it('goes on with a battle that nobody has played yet', () => {
  const { dispatch } = configureStore()(buildReducers());
  const lesson = makeLesson({
    playMode: 'battle',
    chapters: [makeChapter({ quizz: makeQuizz([makeQuestion()]) })],
  });
  dispatch({ type: resolve(FETCH_USER_PROFILE), payload: { _id: 'alex' } });
  dispatch({ type: SAVE_LESSON_SHELL, lessons: byId(lesson) });
  const start = (_id: string) => dispatch(startBattle(lesson, { _id, alias: _id }));
  const first = start('mia');
  expect(start('mia').clientId).toBe(first.clientId);
  expect(start('omar').clientId).not.toBe(first.clientId);

  const record = getUserBattleLessonActive(first, 'alex');
  if (!record) throw new Error('No record');
  // One answer in the record of 'alex' is enough for the battle to count as played, so the next
  // start against 'mia' must give another clientId.
  dispatch(addQuizzAnswer(record, makeAnswer('question', { type: 'choice-ref', value: 1 }), 'quizz'));
  expect(start('mia').clientId).not.toBe(first.clientId);
});
