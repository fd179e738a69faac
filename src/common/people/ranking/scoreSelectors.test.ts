/*
 * Checks how a board is ordered, cut and searched, and which picture stands for a person on it.
 */
import type { ScoreEntry } from '@/core/model/records/people';
import { getScoreboardUserImageUrl, getUserRank, getUserRankPosition, sortByScore } from './scoreSelectors';

/**
 * Only the two fields that the sorting and the lookups need.
 */
const entry = (_userId: string, score: number): ScoreEntry => ({ _userId, score });

it('shows the best thirty, and equal scores in the order they came in', () => {
  // That makes 31 entries, one more than a board shows. The lowest score comes first in the input,
  // so it drops out only if sorting happens before cutting.
  const scores = [
    entry('last', 1),
    ...Array.from({ length: 29 }, (_, index) => entry(`user-${index}`, 50)),
    entry('first', 90),
  ];
  const board = sortByScore(scores);
  expect(board).toHaveLength(30);
  expect(board.slice(0, 3).map(({ _userId }) => _userId)).toEqual(['first', 'user-0', 'user-1']);
  // The person cut from the board is no longer found: the position gives -1 and the entry
  // undefined.
  expect(getUserRankPosition(board, 'last')).toBe(-1);
  expect(getUserRank(board, 'last')).toBeUndefined();
  expect(getUserRankPosition(undefined, 'last')).toBe(-1);
});

it.each([
  [['mobile', 'small'], 'small'],
  [['mobile', 'site'], 'mobile'],
  [[], null],
] as const)('of the pictures %j a board shows %s', (types, expected) => {
  // Each url equals its type, so the expected value names the picture that was picked.
  expect(getScoreboardUserImageUrl({ userImg: types.map((type) => ({ type, url: type })) })).toBe(expected);
});
