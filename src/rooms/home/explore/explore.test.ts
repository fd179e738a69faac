/*
 * Pure checks of the rules behind the explore page, with no rendering: the tabs of a category, the
 * covers that fit in a row and the order of authors.
 */
import { sortedAuthors } from '../widgets/sortedAuthors';
import { getCategoryTabsArray } from './categoryTabs';
import { getNbShownSquares } from './LessonSquares';

// A favourite with a count of 0 is left out like any other kind: "tracks" with no tracks still
// gives lessons, then tips.
it.each([
  ['tips', { lessons: 2, tracks: 1, tips: 3 }, ['tips', 'lessons', 'tracks']],
  ['tracks', { lessons: 2, tracks: 0, tips: 3 }, ['lessons', 'tips']],
  [undefined, { lessons: 0, tracks: 0, tips: 0 }, []],
] as const)('a category whose favourite tab is %s and that has %j shows %j', (favourite, counts, tabs) => {
  expect(getCategoryTabsArray(favourite, counts)).toEqual(tabs);
});

// A row of 252 holds five covers. A sixth doesn't fit, and the place for the rest costs one more,
// so four are shown.
it.each([
  [0, 5, 0],
  [252, 5, 5],
  [252, 6, 4],
])('a row %i wide shows %i covers as %i, with a place for the rest', (width, count, shown) => {
  expect(getNbShownSquares(width, count)).toBe(shown);
});

it('puts first who wrote last, and then who wrote more', () => {
  const author = (_id: string, lastCreatorDate: string | undefined, nbLessons: number, nbTips: number) => ({
    _id,
    lastCreatorDate,
    nbLessons,
    nbTips,
  });
  // "undated" has the most contents, 180, and still comes last. On the same date, 5 contents beat
  // 4.
  const sorted = sortedAuthors([
    author('undated', undefined, 90, 90),
    author('few', '2026-01-02', 1, 3),
    author('many', '2026-01-02', 3, 2),
    author('new', '2026-02-01', 0, 1),
  ]);
  expect(sorted.map(({ _id }) => _id)).toEqual(['new', 'many', 'few', 'undated']);
  expect(sortedAuthors(undefined)).toEqual([]);
});
