/*
 * Checks the rules of play on small made-up quizzes: which questions are asked, when attempts or
 * time run out, and where a learner resumes. The cases share four questions named a to d and a
 * random quiz that draws two of them, and each varies the learner's record or the quiz's type.
 */
import { makeAnswer, makeQuestion, makeQuizz, makeRecord } from '../testing/makers';
import * as rules from './rules';

const questions = ['a', 'b', 'c', 'd'].map((_id) => makeQuestion({ _id }));
/**
 * Both fields are needed: without `random` or a non-zero `questionNumber` the draw in the record
 * is ignored.
 */
const drawn = makeQuizz(questions, { random: true, questionNumber: 2 });
const idsOf = (list: readonly { readonly _id: string }[]) => list.map(({ _id }) => _id);

it('asks the drawn questions in the order of their author', () => {
  // The unknown id matches no question and drops out.
  const record = makeRecord({ drawQuestions: ['d', 'b', 'of another quiz'] });
  expect(idsOf(rules.selectedQuestions(drawn, record))).toEqual(['b', 'd']);
  expect(rules.nbQuestions(drawn, makeRecord())).toBe(4);
  expect(rules.nbQuestions({ ...drawn, random: false }, record)).toBe(4);
  // Of the played list b, d the first is answered, so the index is 1, not d's place 3 in the full
  // quiz.
  const answered = { ...record, answers: [makeAnswer('b', { value: 1 })] };
  expect(rules.getFirstUnansweredQuizzQuestion(drawn, answered)).toBe(1);
});

it('draws each question once', () => {
  expect(rules.getRandomQuestions(drawn, 0)).toEqual([]);
  expect(new Set(idsOf(rules.getRandomQuestions(drawn, 3))).size).toBe(3);
  // Asking for 12 of 4 gives the four there are; the sort removes the chance order.
  expect(idsOf(rules.getRandomQuestions(drawn, 12)).sort()).toEqual(['a', 'b', 'c', 'd']);
});

it('asks an iterative quiz in the first attempts only', () => {
  const quizz = makeQuizz(questions, { type: 'iterative', iterativeMaxRetry: 3 });
  // A missing attempt number counts as the first, and the third is still within a limit of 3.
  const asked = [undefined, 3, 4].map((attemptNumber) =>
    rules.nbQuestions(quizz, makeRecord({ attemptNumber })),
  );
  expect(asked).toEqual([4, 4, 0]);
  expect(rules.isQuizzCompleted(quizz, makeRecord({ attemptNumber: 4 }))).toBe(true);
});

it('ends a test when its time does', () => {
  const quizz = makeQuizz(questions, { type: 'evaluation', maxDelay: 60 });
  // Spreads extra fields last, so that a case can add an end time.
  const startedFor = (seconds: number, fields = {}) =>
    makeRecord({
      evaluations: [{ _quizzId: 'quizz', startTimeStamp: Date.now() - seconds * 1000, ...fields }],
    });
  const isElapsed = (lessonActive: ReturnType<typeof makeRecord>) =>
    rules.isEvaluationQuizzElapsed({ lessonActive, quizz });
  expect([isElapsed(makeRecord()), isElapsed(startedFor(50)), isElapsed(startedFor(60))]).toEqual([
    false,
    false,
    true,
  ]);
  // The end time alone closes the test, though no question was answered.
  expect(rules.getFirstUnansweredQuizzQuestion(quizz, startedFor(60, { endTimeStamp: 1 }))).toBe(-1);
  expect(rules.isQuizzCompleted(makeQuizz([], { type: 'evaluation' }), makeRecord())).toBe(true);
});
