/*
 * Checks the end of a test against a real store, and the clock's text against fixed moments. Each
 * store test dispatches its actions with `Date.now` mocked, then compares the points gained and
 * the end time of the first evaluation. Together they pin that handing in works once and that the
 * end never lies beyond the time allowed.
 */
import { makeAnswer, makeQuestion, makeQuizz, makeRecord, makeState } from '@/core/model/testing/makers';
import { buildReducers } from '@/core/store/reducers';
import { configureStore } from '@/core/store/store';
import { replyQuizz } from '../recordAnswers';
import { handInEvaluation } from './handInEvaluation';
import { formatSecondsLeft, getSecondsLeft } from './remainingTime';

const right = { type: 'choice-ref', value: 1 } as const;
const wrong = { type: 'choice-ref', value: 2 } as const;
/**
 * Question d is a survey question, the other three are ordinary ones.
 */
const questions = ['a', 'b', 'c', 'd'].map((_id) => makeQuestion({ _id, survey: _id === 'd' }));
/**
 * The limit is given in seconds: 600 here matches the 600,000 ms expected further down.
 */
const quizz = makeQuizz(questions, { type: 'evaluation', maxDelay: 600 });
const START = 1_000_000;

const setUp = (evaluation = { _quizzId: quizz._id, startTimeStamp: START }) => {
  const record = makeRecord({
    evaluations: [evaluation],
    answers: [makeAnswer('a', right), makeAnswer('b', wrong), makeAnswer('d', right)],
  });
  const start = makeState();
  const store = configureStore()(buildReducers());
  store.dispatch({ type: 'CREATE_ACTIVE_LESSON', payload: record, timestamp: 1 });
  // Points are taken as the difference from a fresh state, so the test does not depend on what a
  // profile starts with.
  const read = () => {
    const state = store.getState();
    return {
      points: (state.userProfile.points ?? 0) - (start.userProfile.points ?? 0),
      end: state.lessonsActive.lessonsActiveTemp.get('lesson')?.evaluations?.[0]?.endTimeStamp,
    };
  };
  return { store, record, read };
};

// Gives `Date.now` back its real behaviour, so a mocked clock does not leak into the next test.
afterEach(() => jest.restoreAllMocks());

it('gives the points of a test once, at its end and not while it is being written', () => {
  const { store, record, read } = setUp();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(START + 5000);
  const chapter = { _id: 'chapter', quizz };
  const question = makeQuestion({ _id: 'c' });
  // The answer to c changes twice and ends up right; none of the three replies may bring points
  // yet.
  for (const result of [right, wrong, right])
    store.dispatch(
      replyQuizz({ lessonActive: record, question, chapter, answerResults: [result], quizzName: 'quizz' }),
    );
  expect(read()).toEqual({ points: 0, end: undefined });

  store.dispatch(handInEvaluation({ lessonActive: record, quizz, quizzName: 'quizz' }));
  expect(read()).toEqual({ points: 20, end: START + 5000 });
  // Four seconds later a second hand-in must change neither the points nor the end time.
  clock.mockReturnValue(START + 9000);
  store.dispatch(handInEvaluation({ lessonActive: record, quizz, quizzName: 'quizz' }));
  expect(read()).toEqual({ points: 20, end: START + 5000 });
});

it('ends a test that ran over its time when the time did', () => {
  const { store, record, read } = setUp();
  jest.spyOn(Date, 'now').mockReturnValue(START + 5_000_000);
  store.dispatch(handInEvaluation({ lessonActive: record, quizz, quizzName: 'quizz' }));
  expect(read().end).toBe(START + 600_000);
});

// Part seconds round up: after 595,500 ms 4.5 seconds remain and show as 05. A negative elapsed
// time, as after the clock was set back, shows the full ten minutes.
it.each([
  [0, '10:00'],
  [1, '10:00'],
  [-50_000, '10:00'],
  [541_000, '59'],
  [595_500, '05'],
  [700_000, '00'],
])('%i ms into ten minutes the clock shows %s', (elapsed, text) => {
  expect(formatSecondsLeft(getSecondsLeft(START, 600_000, START + elapsed))).toBe(text);
  expect(formatSecondsLeft(3605)).toBe('01:00:05');
});
