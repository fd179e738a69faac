/*
 * Checks the index arithmetic behind sorting: moving an item, and where a dragged row lands.
 */
import { getDropIndex, getDropOffset, reorderItems } from './reorderItems';

it.each([
  [0, 2, 'BCA'],
  [2, 0, 'CAB'],
  [1, 1, 'ABC'],
])('moves the item at %i to %i', (from, to, order) => {
  expect(reorderItems(['A', 'B', 'C'], from, to).join('')).toBe(order);
});

const rows = [{ height: 80 }, { height: 100 }, { height: 60 }];

// A neighbour gives way at its middle: row 0 needs 50 to pass the row of 100. Landing at 2 shifts
// it by 100 + 60 = 160.
it.each([
  [0, 49, 0, 0],
  [0, 50, 1, 100],
  [0, 130, 2, 160],
  [0, 999, 2, 160],
  [2, -51, 1, -100],
  [2, -999, 0, -180],
  [1, 0, 1, 0],
])('row %i dragged by %i lands at %i', (from, distance, to, offset) => {
  expect(getDropIndex(rows, from, distance)).toBe(to);
  expect(getDropOffset(rows, from, to)).toBe(offset);
});
