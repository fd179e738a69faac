/*
 * Checks the selection rules as plain functions: what a press makes of the selected ids, how items
 * are sorted and searched, and when everything counts as selected. Each table row gives the type,
 * the pressed item, and the ids before and after.
 */
import {
  areAllSelected,
  getIdsAfterPress,
  SELECT_ALL_ITEM_ID,
  type SelectId,
  searchItems,
  sortItemsBy,
} from './selection';

const items = [
  { id: 'a', label: 'Anna' },
  { id: 'b', label: 'Ben' },
  { id: 'c', label: 'Hannah' },
];
const all = { id: SELECT_ALL_ITEM_ID };
const idsOf = (list: readonly { readonly id: SelectId }[]) => list.map(({ id }) => id);

it.each([
  ['select', { id: 'b' }, [], ['b']],
  ['select', { id: 'b' }, ['a'], ['b']],
  ['select', { id: 'b' }, ['b'], []],
  ['multi-select', { id: 'a' }, ['b'], ['b', 'a']],
  ['multi-select', { id: 'b' }, ['b', 'a'], ['a']],
  ['multi-select', all, ['b'], ['a', 'b', 'c']],
  ['multi-select', all, ['c', 'a', 'b'], []],
] as const)('%s: a press on %p turns %p into %p', (type, pressed, before, after) => {
  // Spreading the set into an array checks the order too: in a multi-select a newly added id comes
  // last.
  expect([...getIdsAfterPress(pressed, type, items, new Set(before))]).toEqual(after);
});

it('puts what is selected first, below the select-all entry', () => {
  expect(idsOf(sortItemsBy([all, ...items], new Set(['c'])))).toEqual([SELECT_ALL_ITEM_ID, 'c', 'a', 'b']);
  // With everything selected the very same array comes back, not a sorted copy.
  expect(sortItemsBy(items, new Set(['c', 'b', 'a']))).toBe(items);
});

it('searches in any case, and judges by all items whether everything is selected', () => {
  expect(idsOf(searchItems(items, ' ANNA '))).toEqual(['a', 'c']);
  // An item without a label is left out and causes no error.
  expect(idsOf(searchItems([...items, { id: 'd' }], 'n'))).toEqual(['a', 'b', 'c']);
  expect(areAllSelected(items, new Set(['a', 'b']))).toBe(false);
  expect(areAllSelected([], new Set())).toBe(true);
});
