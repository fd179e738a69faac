/*
 * Checks getActivityState on entries built by getChapterActivityListData, so the two are tested
 * together. Each case names the changes to the quizz, the progress record and the expected state.
 */
import { getChapterActivityListData } from '@/core/learner-api/display/activityLists';
import { makeAnswer, makeChapter, makeQuestion, makeQuizz, makeRecord } from '@/core/model/testing/makers';
import { getActivityState } from './activityState';

const question = makeQuestion();
/**
 * The answers rely on the makers' defaults: 'question' has to be the id of the made question, and
 * 1 its right choice.
 */
const right = { answers: [makeAnswer('question', { type: 'choice-ref', value: 1 })] };
const wrong = { answers: [makeAnswer('question', { type: 'choice-ref', value: 2 })] };
const ended = { evaluations: [{ _quizzId: 'quizz', startTimeStamp: 1, endTimeStamp: 2 }] };

it.each([
  ['an answer that is right', {}, right, 'right'],
  ['one that is wrong', {}, wrong, 'wrong'],
  ['a question still to come', {}, {}, 'open'],
  ['one that was left out', {}, { achieved: 100 }, 'wrong'],
  ['an opinion', { isNeutral: true }, wrong, 'given'],
  ['an opinion that was not given', { isNeutral: true }, { achieved: 100 }, 'open'],
  ['a test that is being written', { type: 'evaluation' }, wrong, 'open'],
  ['a test that was handed in', { type: 'evaluation' }, { ...wrong, ...ended }, 'given'],
] as const)('%s', (_name, quizz, record, state) => {
  const chapter = makeChapter({ quizz: makeQuizz([question], quizz) });
  const lessonActive = makeRecord(record);
  const [entry] = getChapterActivityListData(chapter, lessonActive);
  // An empty list would leave entry undefined, which matches no expected state, so the case fails
  // rather than passing unnoticed.
  expect(entry && getActivityState(entry, lessonActive)).toBe(state);
});
