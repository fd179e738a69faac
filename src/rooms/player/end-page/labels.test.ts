/*
 * Checks how a learner's new points change scores, order and places under the different ranking
 * modes.
 */
import { getRankingWithAttempt, withNewcomer } from './labels';

const RANKING = [
  { _userId: 'mia', score: 25 },
  { _userId: 'ravi', score: 20 },
  { _userId: 'alex', score: 10 },
];

// Alex starts with 10. The last score replaces it with 5, the first score keeps it, and the
// combined score makes it 10 + 12 = 22, enough to pass Ravi.
it.each([
  ['lessonBestScore', 30, ['alex 30', 'mia 25', 'ravi 20']],
  ['lessonBestScore', 5, ['mia 25', 'ravi 20', 'alex 10']],
  ['lessonLastScore', 5, ['mia 25', 'ravi 20', 'alex 5']],
  ['lessonFirstScore', 30, ['mia 25', 'ravi 20', 'alex 10']],
  ['lessonCombinedScore', 12, ['mia 25', 'alex 22', 'ravi 20']],
] as const)('ranks by %s with %i new points', (mode, points, expected) => {
  const ranking = getRankingWithAttempt(RANKING, 'alex', points, mode);
  expect(ranking?.map(({ _userId, score }) => `${_userId} ${score}`)).toEqual(expected);
});

// Nora enters with 0 and gains 20, which ties her with Ravi.
it('gives a place to whoever played for the first time', () => {
  const nora = { _id: 'nora', userName: 'Nora' };
  const ranking = getRankingWithAttempt(withNewcomer(RANKING, nora), 'nora', 20, 'lessonBestScore');
  expect(ranking?.map(({ _userId, rank }) => `${rank} ${_userId}`)).toEqual([
    '1 mia',
    '2 ravi',
    '2 nora',
    '4 alex',
  ]);
});
