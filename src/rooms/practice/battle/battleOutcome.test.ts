/*
 * Runs getBattleOutcome over battles built from two records, one of the user and one of the
 * opponent. The rows of the table are judged twice, with the full lesson and with a lesson that
 * has no chapters, and both must give the same result. The second test takes a battle that both
 * have played and a lesson with other questions, with and without unsent progress.
 */
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { makeChapter, makeLesson, makeQuestion, makeQuizz, makeRecord } from '@/core/model/testing/makers';
import { getBattleOutcome } from './battleOutcome';

const lesson = makeLesson({ useExternalResults: true, chapters: [{ _id: 'C' }] }) as DecoratedLesson;
/**
 * The opponent comes first in the list, so the user has to be found by id and not by position.
 */
const fight = (own: object, other: object) => ({
  clientId: 'B',
  _lessonId: lesson._id,
  users: [
    { _userId: 'opponent', lessonActive: makeRecord(other) },
    { _userId: 'me', lessonActive: makeRecord(own) },
  ],
});
/**
 * An achieved value of 100 marks the part as played; the score alone does not, as the row with {
 * score: 30 } shows.
 */
const done = (score: number) => ({ achieved: 100, score });

it.each([
  ['both still play', {}, {}, { result: undefined, isWaiting: false }],
  [
    'only the user has played',
    done(20),
    { score: 30 },
    { result: undefined, isWaiting: true, opponentPoints: undefined },
  ],
  ['only the opponent has', {}, done(20), { result: undefined, isWaiting: false }],
  ['won', done(30), done(20), { result: 'victory', ownPoints: 30, opponentPoints: 20 }],
  ['lost', done(0), done(20), { result: 'loose' }],
  ['drawn', done(0), done(0), { result: 'equality', isWaiting: false }],
])('knows how a battle stands: %s', (_case, own, other, expected) => {
  expect(getBattleOutcome(fight(own, other), lesson, 'me')).toMatchObject(expected);
  const unopened = { ...lesson, chapters: undefined };
  expect(getBattleOutcome(fight(own, other), unopened, 'me').result).toBe(expected.result);
});

it('leaves a battle that both have played as the service judged it, whatever the lesson asks today', () => {
  const changed = makeLesson({
    chapters: [makeChapter({ quizz: makeQuizz([makeQuestion({ _id: 'new' })]) })],
  });
  // The same battle turns from 'victory' to 'equality' once progress is unsent, which means that
  // both sides then count the same points.
  const battle = { ...fight(done(40), done(20)), _lessonId: changed._id };
  expect(getBattleOutcome(battle, changed, 'me')).toMatchObject({ result: 'victory', ownPoints: 50 });
  // The device knows more than the service: it has to count for itself.
  expect(getBattleOutcome({ ...battle, hasUnsentProgress: true }, changed, 'me').result).toBe('equality');
});
