/*
 * Reads the two-level category tree from the store and answers in sorted lists, roots, children
 * and ids. The selectors take the stored map from the state and pass it on to plain or memoised
 * helpers, which get the map as an argument and so work without the state too. Sorting comes first
 * and filtering after it, so the root list and the revision list inherit the order by name. Parent
 * and child links are ids held on both sides: going up uses `_parentIds`, going down uses
 * `_childIds`, and neither is checked against the other.
 */
import { type Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredCategory } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import { type Collection, countItems, listOf } from '../collections';
import type { Id } from '../records/common';

// Two levels: root categories and the sub-categories below them.

export type CategoriesById = Map<Id, StoredCategory>;
type MaybeCategory = StoredCategory | null | undefined;

/**
 * Nameless categories come first: with a nameless `one` and a named `other` the result is 0 - 1 =
 * -1. Two nameless ones give 0 and keep their order. Spaces around a name don't count.
 */
const compareNames = (one: StoredCategory, other: StoredCategory): number => {
  if (typeof one.name !== 'string' || typeof other.name !== 'string')
    return Number(typeof one.name === 'string') - Number(typeof other.name === 'string');
  return one.name.trim().localeCompare(other.name.trim());
};

/**
 * The result is an ordered map, so a later filter keeps the order by name.
 */
export const sortCategoryAlphabeticaly = memo(
  (categories: CategoriesById): CategoriesById => OrderedMap(categories).sort(compareNames),
);

/**
 * A missing category and an empty parent list both count as not being a sub-category.
 */
export const isSubCategory = (category: MaybeCategory): boolean => Boolean(category?._parentIds?.length);

/**
 * An empty id, a map that isn't there and an unknown id all end in null.
 */
export const getCategory = (
  categoryId: Id | undefined,
  categories: CategoriesById | undefined,
): StoredCategory | null => (categoryId && categories?.get(categoryId)) || null;

const getStoredCategories = (state: AppState): CategoriesById => state.categories.categories;

export const selectCategory = (state: AppState, categoryId: Id | undefined): StoredCategory | null =>
  getCategory(categoryId, getStoredCategories(state));
export const selectAllCategories = (state: AppState): CategoriesById =>
  sortCategoryAlphabeticaly(getStoredCategories(state));
export const selectRootCategories: (state: AppState) => CategoriesById = createSelector(
  [selectAllCategories],
  (categories) => categories.filter((category) => !isSubCategory(category)),
);
export const getNumberOfCategories = (state: AppState): number => selectRootCategories(state).size;
/**
 * Looks at the stored map and not at the roots: a store with nothing but sub-categories has
 * categories, while getNumberOfCategories gives 0.
 */
export const hasCategories = (state: AppState): boolean => !getStoredCategories(state).isEmpty();

/**
 * Follows the order of `_childIds`. An id without a stored category becomes an empty list, which
 * flatMap drops.
 */
export const getChildCategories = memo(
  (categories: CategoriesById | undefined, category: MaybeCategory): readonly StoredCategory[] =>
    (category?._childIds ?? []).flatMap((id) => categories?.get(id) ?? []),
);

/**
 * Each root is followed by its own children in order of name. The child list is copied before the
 * sort, because sort works in place and would reorder the memoised array that other callers hold.
 * A child listed by two roots appears twice.
 */
export const getAllCategoriesSortByParents: (state: AppState) => readonly StoredCategory[] = createSelector(
  [selectRootCategories, getStoredCategories],
  (roots, categories) =>
    listOf(roots).flatMap((root) => [root, ...[...getChildCategories(categories, root)].sort(compareNames)]),
);

/** Null for an id without a category. */
export const getRootCategory = (
  categoryId: Id | undefined,
  categories: CategoriesById | undefined,
): StoredCategory | null | undefined => {
  const category = getCategory(categoryId, categories);
  // The first parent decides and the climb is one step, which is enough for two levels. A parent
  // id that isn't in the map gives undefined.
  const parentId = category?._parentIds?.[0];
  return parentId ? categories?.get(parentId) : category;
};
export const getRootCategoryId = (categoryId: Id | undefined, categories: CategoriesById | undefined) =>
  getRootCategory(categoryId, categories)?._id;

/**
 * The children's ids come first and the category's own last. They are taken as they stand, also
 * when the map lacks such a child.
 */
export const getCategoriesIdsFromCategory = memo(
  (categories: CategoriesById | undefined, category: MaybeCategory): readonly Id[] =>
    category && categories?.size ? [...(category._childIds ?? []), category._id] : [],
);

interface CategoryOption {
  readonly data: StoredCategory;
  readonly value: Id;
  readonly label?: string;
}

export const getCategoriesToFilterList = memo(
  (categories: Collection<StoredCategory> | undefined): readonly CategoryOption[] =>
    [...listOf(categories)]
      .sort(compareNames)
      .map((category) => ({ data: category, value: category._id, label: category.name })),
);

/** Nothing to show yet, and something may still come. */
export const canShowLoader = ({
  data,
  hasFetch,
  isLoading,
}: {
  readonly data: Collection<unknown> | null | undefined;
  readonly hasFetch: boolean;
  readonly isLoading: boolean;
}): boolean => countItems(data) === 0 && (!hasFetch || isLoading);

/**
 * A reload on top of stored categories shows no loader, and neither does a finished fetch that
 * brought nothing.
 */
export const isLoadingCategories = (state: AppState): boolean =>
  canShowLoader({
    data: getStoredCategories(state),
    hasFetch: state.categories.hasFetchCategories,
    isLoading: state.categories.status === 'loading',
  });

export const getCategoriesFromRevisionQuestions: (state: AppState) => CategoriesById = createSelector(
  [selectAllCategories, (state: AppState) => state.revisions.questions],
  (categories, questions) => {
    // Takes the categories that questions name directly; the root above a named sub-category isn't
    // added.
    const used = new Set(listOf(questions).flatMap(({ _categoryIds }) => _categoryIds ?? []));
    return categories.filter(({ _id }) => used.has(_id));
  },
);
