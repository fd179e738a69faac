/*
 * Checks which page getQuizzStage puts in the place of a question, and which attempts
 * listIterations keeps. Every row of the table names only what differs from a plain learner at the
 * first question.
 */
import { Map } from 'immutable';
import { makeQuestion, makeQuizz, makeRecord } from '@/core/model/testing/makers';
import { listIterations } from './iterative/iterations';
import { getQuizzStage } from './quizzStage';

const test = makeQuizz([makeQuestion()], { type: 'evaluation' });
/**
 * With a limit of 2, the attemptNumber 3 used below lies beyond it.
 */
const iterative = makeQuizz([makeQuestion()], { type: 'iterative', iterativeMaxRetry: 2, isNeutral: true });
/**
 * The id has to be the one that the made quiz carries, or the evaluation would not be found as
 * begun.
 */
const begun = { _quizzId: 'quizz', startTimeStamp: 1 };

// Columns: title, quiz, fields of the record, inputs, expected stage. The title takes the last by
// its position, %5$s.
it.each([
  ['a test', test, {}, {}, 'evaluation-start'],
  ['a test for its author', test, {}, { isPreview: true }, 'question'],
  ['a test that was begun', test, { evaluations: [begun] }, {}, 'question'],
  ['a test that is over', test, { evaluations: [{ ...begun, endTimeStamp: 2 }] }, {}, 'evaluation-over'],
  ['a new iteration', iterative, {}, {}, 'iteration-start'],
  ['its second question', iterative, {}, { questionIndex: 1 }, 'question'],
  ['an iteration under way', iterative, {}, { hasStartedIteration: true }, 'question'],
  ['one attempt too many', iterative, { attemptNumber: 3 }, {}, 'iteration-limit'],
  ['a limit of none', { ...iterative, iterativeMaxRetry: 0 }, { attemptNumber: 9 }, {}, 'iteration-start'],
  ['an achieved lesson', iterative, { attemptNumber: 3, achieved: 100 }, {}, 'question'],
  ['an earlier attempt', iterative, { attemptNumber: 3 }, { isReviewing: true }, 'question'],
] as const)('%s shows %5$s', (_case, quizz, record, inputs, stage) => {
  // The inputs of the row are spread last, so they replace the defaults above them.
  expect(
    getQuizzStage({
      quizz,
      lessonActive: makeRecord(record),
      questionIndex: 0,
      isReviewing: false,
      isPreview: false,
      hasStartedIteration: false,
      ...inputs,
    }),
  ).toBe(stage);
});

it('lists the attempts that the quiz counted, the oldest first', () => {
  // The dates are out of order on purpose: a list that kept the order of insertion would fail.
  const history = Map(
    ['2025-03-03', '2025-01-01', '2025-02-02'].map((lastDate) => [lastDate, makeRecord({ lastDate })]),
  );
  const datesOf = (iterativeMaxRetry?: number) =>
    listIterations(history, { ...iterative, iterativeMaxRetry }).map(({ lastDate }) => lastDate);
  expect(datesOf(2)).toEqual(['2025-01-01', '2025-02-02']);
  // A limit of 0 counts as no limit, so the slice runs to the end and keeps all three.
  expect(datesOf(0)).toHaveLength(3);
});
