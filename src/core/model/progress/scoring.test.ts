/*
 * Checks the points, bonuses, lives and success of a record, then the score and status that a
 * packaged course reports. The makers supply a question worth 10 points, and each test overrides
 * only the fields it is about.
 */
import { makeAnswer, makeChapter, makeLesson, makeQuestion, makeQuizz, makeRecord } from '../testing/makers';
import * as scoring from './scoring';
import { getScaledScoreInPercent, isScormCompleted, isScormSuccess } from './scorm';

/**
 * The default question takes value 1 as right and value 2 as wrong.
 */
const good = { type: 'choice-ref', value: 1 } as const;
const bad = { type: 'choice-ref', value: 2 } as const;

// The rows fit limits at two ninths and one third of `maxDelay`. For 45,000 ms these are 10,000
// and 15,000: below the first the bonus is 2, from there 1, and from the second 0.
it.each([
  [45_000, 9999, 2],
  [45_000, 10_000, 1],
  [45_000, 14_999, 1],
  [45_000, 15_000, 0],
  [9000, 1999, 2],
  [9000, 3000, 0],
])('of %i ms, an answer after %i earns %i more', (maxDelay, elapsed, bonus) => {
  // Both stamps are shifted by 1, so the start is not 0 while the difference stays `elapsed`.
  const answer = { ...makeAnswer('question', good), startTimeStamp: 1, endTimeStamp: 1 + elapsed };
  const question = makeQuestion({ maxDelay, areBonusPointsEnabled: true });
  expect(scoring.getPointsForQuestion(question, makeRecord({ answers: [answer] }))).toBe(10 + bonus);
  const wrong = { ...answer, results: [bad] };
  // Speed earns nothing for a wrong answer, not even the bonus.
  expect(scoring.getPointsForQuestion(question, makeRecord({ answers: [wrong] }))).toBe(0);
});

it('gives a bonus without a limit of time only in sessions', () => {
  const answers = [makeAnswer('question', good)];
  const earn = (fields: object) =>
    scoring.getPointsForQuestion(makeQuestion(), makeRecord({ answers, ...fields }));
  // The session attempt gets 10 + 2, though the answer carries no timing from this test.
  expect([earn({}), earn({ _lessonSessionId: 'session' })]).toEqual([10, 12]);
});

it('takes a life for each wrong answer to the quiz', () => {
  const quizz = makeQuizz([makeQuestion()], { lifeNumber: 3 });
  // Only two of the three wrong answers belong to the quiz, so 3 - 2 leaves one life.
  const archivedAnswers = ['question', 'question', 'of another quiz'].map((id) => makeAnswer(id, bad));
  expect(scoring.nbLifeLeft(quizz, 'quizz', makeRecord({ archivedAnswers }))).toBe(1);
});

it('leaves to others what they judge', () => {
  const signed = makeLesson({
    registrationMode: 'session',
    session: { _id: 's', _lessonId: 'lesson', isSignedSession: true },
  });
  const signature = { _sessionId: 's', signatureBase64: 'data' };
  expect(scoring.isLessonSucceeded(makeRecord({ signature }), signed)).toBe(true);
  // In a signed session the signature decides: an attempt at 100 without one has not succeeded.
  expect(scoring.isLessonSucceeded(makeRecord({ achieved: 100 }), signed)).toBe(false);
  const external = makeLesson({ useExternalResults: true });
  const judged = makeRecord({ score: 7, stats: { success: true } });
  // With external results, the score of 7 and the success are read from the record, which is given
  // no answers here.
  expect([scoring.isLessonSucceeded(judged, external), scoring.pointsWon(external, judged)]).toEqual([
    true,
    7,
  ]);
});

/**
 * The threshold is a fraction: 0.55 stands for 55 per cent in the rows below.
 */
const course = makeChapter({ type: 'scorm-offline', scormContent: { url: '', validationThreshold: 0.55 } });
const track = (tracking: object) => makeRecord({ scormTrackings: [{ _chapterId: 'chapter', ...tracking }] });

// A `scaled` of 0.8 is read as a fraction even with a `max` of 100, while 45 between 0 and 50
// gives 90. The result is not capped at 100. Where `min` equals `max`, reaching it gives 100 and
// staying below gives 0.
it.each([
  [{ scaled: 0.8, max: 100 }, 80],
  [{ scaled: 0.8 }, 80],
  [{ scaled: 45, min: 0, max: 50 }, 90],
  [{ scaled: 120, max: 100 }, 120],
  [{ scaled: 5, min: 5, max: 5 }, 100],
  [{ scaled: 4, min: 5, max: 5 }, 0],
  [{}, 0],
])('reads the score %j of a packaged course as %i per cent', (score, percent) => {
  expect(getScaledScoreInPercent(track({ score }), course)).toBe(percent);
});

// The expected values are completion, then success. A reported 'passed' outweighs a score of 0.1,
// and without a reported status the threshold decides: 55 of 100 succeeds, 54.9 does not, even at
// full progression.
it.each([
  [{ success: 'passed', score: { scaled: 0.1, max: 1 } }, true, true],
  [{ success: 'unknown', completion: 'completed' }, true, true],
  [{ success: 'failed', completion: 'incomplete' }, false, false],
  [{ score: { scaled: 55, max: 100 } }, false, true],
  [{ progression: 1, score: { scaled: 54.9, max: 100 } }, true, false],
])('a packaged course that reports %j', (tracking, isCompleted, isSuccess) => {
  expect([isScormCompleted(course, track(tracking)), isScormSuccess(course, track(tracking))]).toEqual([
    isCompleted,
    isSuccess,
  ]);
});
