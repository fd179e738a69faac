/*
 * Checks category order, root lookup and content counts on one small tree with two filled roots,
 * an empty one and a nameless one. The fixtures are shared by the tests and are not changed by
 * them, so the expected numbers all follow from the lists below.
 */
import type { StoredCategory } from '@/core/store/state/lessons';
import type { Track } from '../records/tracks';
import { byId, makeLesson, makeState } from '../testing/makers';
import { getAllCategoriesSortByParents, getRootCategory, selectRootCategories } from './categories';
import * as counts from './contentCounts';

const sales: StoredCategory = { _id: 'sales', name: 'Sales', _childIds: ['shop', 'phone'] };
const safety: StoredCategory = { _id: 'safety', name: 'safety' };
/**
 * 'phone' names two parents to show that the first one decides its root.
 */
const categories = byId<StoredCategory>(
  sales,
  safety,
  { _id: 'shop', name: 'Shop', _parentIds: ['sales'] },
  { _id: 'phone', name: 'Phone', _parentIds: ['sales', 'safety'] },
  { _id: 'empty', name: 'Empty' },
  { _id: 'unnamed' },
);
/**
 * 'both' sits in two sub-categories of one root, which separates the two ways of counting. 'gone'
 * has no category and must be passed over.
 */
const lessons = byId(
  makeLesson({ _id: 'both', categories: ['shop', 'phone'] }),
  makeLesson({ _id: 'fire', categories: ['safety', 'gone'] }),
);
const tips = [{ cid: 'tip', _categoryIds: ['safety'] }];
const tracks: readonly Track[] = [{ _id: 'track', categories: ['safety'] }];

it('orders categories by name, the nameless first, and finds their roots', () => {
  const state = makeState({ categories: { categories } });
  const ids = (list: Iterable<StoredCategory>) => [...list].map(({ _id }) => _id);
  // 'safety' comes before 'Sales' because the third letter decides, not the capital.
  expect(ids(selectRootCategories(state).values())).toEqual(['unnamed', 'empty', 'safety', 'sales']);
  expect(ids(getAllCategoriesSortByParents(state)).slice(-3)).toEqual(['sales', 'phone', 'shop']);
  expect(getRootCategory('phone', categories)).toBe(sales);
  expect(getRootCategory('safety', categories)).toBe(safety);
});

it('counts a lesson once in a category, and once for each place in the order of the roots', () => {
  // The lesson is filed under the sub-categories, so it is found with the children and not without
  // them.
  expect(counts.getNumberOfAllContentInCategory(tracks, lessons, tips, sales, true)).toBe(1);
  expect(counts.getNumberOfAllContentInCategory(tracks, lessons, tips, sales, false)).toBe(0);
  // One lesson, one tip and one track.
  expect(counts.getNumberOfAllContentInCategory(tracks, lessons, tips, safety)).toBe(3);
  // 'both' counts twice here, once through 'shop' and once through 'phone'.
  expect(counts.createRootCategoryDistributionFromLessons(lessons, categories).get('sales')).toBe(2);

  const roots = [sales, safety, { _id: 'empty' }];
  const sort = counts.sortCategoryByNbrOfContent;
  // 'safety' has 1 + 1 + 1 = 3 and 'sales' has 2; 'empty' has nothing and drops out.
  expect(sort(roots, categories, tips, lessons, tracks)).toEqual([safety, sales]);
  expect(sort(roots, categories, tips, lessons, tracks, 1)).toEqual([safety]);
  // With lessons alone the order turns round: 2 for 'sales' against 1 for 'safety'.
  expect(sort(roots, categories, [], lessons, [])).toEqual([sales, safety]);
});

it('knows which categories are in use', () => {
  const state = makeState({
    categories: { categories },
    lessonsPrivate: { lessonsPrivate: lessons },
  });
  expect([...counts.getUsedRootCategories(state).keys()]).toEqual(['safety', 'sales']);
  // 'shop' and 'phone'; 'safety' is in use as well but is a root.
  expect(counts.getNbrOfUsedSubCategories(state)).toBe(2);
});
