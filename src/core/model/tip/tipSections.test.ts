/*
 * Checks how tips and product sheets are put under categories, with one set of notes serving as
 * both. Tips go up to the root category while sheets stay with the categories they name, so the
 * same notes give different sections.
 */
import { Map } from 'immutable';
import type { Tip } from '../records/tips';
import { makeState } from '../testing/makers';
import { getProductSheetListSortedByCreationDateAndCategory, getTipsListByCategories } from './tipSections';

/**
 * The last character of the cid becomes the day: tip-2 is created on 2026-01-02. A cid has to end
 * in 1 to 9 to give a valid date.
 */
const note = (cid: string, _categoryIds?: readonly string[]): Tip => ({
  cid,
  _id: cid,
  _categoryIds,
  createdAt: `2026-01-0${cid.at(-1)}T08:00:00.000Z`,
});
/**
 * tip-2 reaches safety twice, directly and through fire, and tip-4 names a category that the state
 * does not have.
 */
const notes = [
  note('tip-1', ['fire']),
  note('tip-2', ['safety', 'fire', 'phone']),
  note('tip-3'),
  note('tip-4', ['gone']),
];
const byCid = Map(notes.map((one) => [one.cid, one]));
const state = makeState({
  tips: { tips: byCid },
  productSheets: { productSheets: byCid },
  categories: {
    categories: Map({
      safety: { _id: 'safety', name: 'Safety', _childIds: ['fire'] },
      fire: { _id: 'fire', name: 'Fire', _parentIds: ['safety'] },
      phone: { _id: 'phone', name: 'Phone' },
    }),
  },
});
const cidsOf = (tips: readonly Tip[]) => tips.map(({ cid }) => cid);

it('lists a tip once below each of its root categories, and last what has none', () => {
  const sections = getTipsListByCategories(state);
  expect(sections.map(({ categoryId, list }) => [categoryId, cidsOf(list)])).toEqual([
    ['phone', ['tip-2']],
    ['safety', ['tip-2', 'tip-1']],
    ['others', ['tip-4', 'tip-3']],
  ]);
});

it('lists product sheets below the names of their own categories', () => {
  const sections = getProductSheetListSortedByCreationDateAndCategory(state);
  // Fire has a section of its own here, and newer sheets come first.
  expect(sections.map(({ categoryName, productSheets }) => [categoryName, cidsOf(productSheets)])).toEqual([
    ['Fire', ['tip-2', 'tip-1']],
    ['Phone', ['tip-2']],
    ['Safety', ['tip-2']],
    [null, ['tip-4', 'tip-3']],
  ]);
});
