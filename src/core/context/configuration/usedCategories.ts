/*
 * Finds which categories are in use by lessons, tips and tracks, and turns them into sorted lists
 * that can be searched. Ids are first gathered from each kind of content, then joined into wider
 * sets, looked up among the stored categories and sorted. The steps are chained reselect
 * selectors, so a result can be reused while the results it was made from keep their identity. The
 * search works on such a finished list and does not read the store.
 */
import { type Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import { type CategoriesById, sortCategoryAlphabeticaly } from '@/core/model/category/categories';
import { listOf } from '@/core/model/collections';
import { getAllLessons } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { getTracksWithContent } from '@/core/model/track/learnerTracks';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredCategory } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import { cleanText } from '@/i18n/searchHelpers';

type Ids = ReadonlySet<Id>;

/**
 * Items without a list add nothing, and an id found in several items is kept once: the lists [a,
 * b], undefined and [b, c] give a, b, c.
 */
const collect = <Item>(items: Iterable<Item>, read: (item: Item) => readonly Id[] | undefined): Ids =>
  new Set([...items].flatMap((item) => read(item) ?? []));

export const getCategoriesIdsInLessons: (state: AppState) => Ids = createSelector(
  [getAllLessons],
  (lessons) => collect(lessons.values(), ({ categories }) => categories),
);
export const getCategoriesIdsInTips: (state: AppState) => Ids = createSelector(
  [(state: AppState) => state.tips.tips],
  (tips) => collect(tips.values(), ({ _categoryIds }) => _categoryIds),
);
export const getCategoriesIdsInTracksSet: (state: AppState) => Ids = createSelector(
  [getTracksWithContent],
  (tracks) => collect(tracks.values(), ({ categories }) => categories),
);
export const getCategoriesIdsInLessonsAndTips: (state: AppState) => Ids = createSelector(
  [getCategoriesIdsInLessons, getCategoriesIdsInTips],
  (inLessons, inTips) => new Set([...inLessons, ...inTips]),
);
export const getCategoriesIdsUsedInAllContent: (state: AppState) => Ids = createSelector(
  [getCategoriesIdsInLessonsAndTips, getCategoriesIdsInTracksSet],
  (inLessonsAndTips, inTracks) => new Set([...inLessonsAndTips, ...inTracks]),
);

/**
 * An id without a stored category is left out, and missing ids or categories give an empty map.
 * Entries follow the order of the ids, so sorting is left to the caller.
 */
export const getUsedCategories = memo(
  (ids: Ids | undefined, categories: Map<Id, StoredCategory> | undefined): CategoriesById =>
    OrderedMap(
      [...(ids ?? [])].flatMap((id) => {
        const category = categories?.get(id);
        return category ? [[id, category] as const] : [];
      }),
    ),
);

const selectUsed = (selectIds: (state: AppState) => Ids): ((state: AppState) => CategoriesById) =>
  createSelector([selectIds, (state: AppState) => state.categories.categories], (ids, categories) =>
    sortCategoryAlphabeticaly(getUsedCategories(ids, categories)),
  );

export const getCategoriesInTips = selectUsed(getCategoriesIdsInTips);
export const getCategoriesInLessonsAndTips = selectUsed(getCategoriesIdsInLessonsAndTips);
export const getCategoriesUsedInAllContent = selectUsed(getCategoriesIdsUsedInAllContent);

/**
 * Only the name is normalised here: the search text must come already cleaned and in lower case,
 * or a capital in it would never match.
 */
export const matchSearchValue = (category: StoredCategory, searchText: string): boolean =>
  cleanText(category.name).toLowerCase().includes(searchText);

export const selectCategoriesFromSearch = memo(
  (
    categories: CategoriesById | undefined,
    searchText: string | undefined,
    limit?: number,
  ): readonly StoredCategory[] => {
    const wanted = cleanText(searchText).toLowerCase();
    // Without a search text the whole list is returned, and the limit does not apply.
    if (!wanted) return listOf(categories);
    return listOf(categories)
      .filter((category) => matchSearchValue(category, wanted))
      .slice(0, limit);
  },
);
