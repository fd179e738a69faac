/*
 * Checks which tabs a category shows, and how many covers fit into a row.
 */
import { getCategoryTabsArray } from './categoryTabs';
import { getNbShownSquares } from './LessonSquares';

// The favourite comes first, but a tab with a count of zero is left out.
it.each([
  ['tips', { lessons: 2, tracks: 1, tips: 3 }, ['tips', 'lessons', 'tracks']],
  ['tracks', { lessons: 2, tracks: 0, tips: 3 }, ['lessons', 'tips']],
  [undefined, { lessons: 0, tracks: 0, tips: 0 }, []],
] as const)('a category whose favourite tab is %s and that has %j shows %j', (favourite, counts, tabs) => {
  expect(getCategoryTabsArray(favourite, counts)).toEqual(tabs);
});

// Six covers leave one place to the rest.
it.each([
  [0, 5, 0],
  [252, 5, 5],
  [252, 6, 4],
])('a row %i wide shows %i covers as %i, with a place for the rest', (width, count, shown) => {
  expect(getNbShownSquares(width, count)).toBe(shown);
});
