/*
 * Counts content in two ways. For a single category it gathers the matching lessons, tips and
 * tracks and adds up the sizes of those lists. For ranking roots it walks through all items once,
 * climbs from each category id to its root and tallies there, so an item filed in two places below
 * a root weighs double. The ranking functions build one tally for each kind of content and add
 * them up root by root. The two kinds of number can therefore differ for the same category.
 */
import { createSelector } from 'reselect';
import {
  getCategoriesIdsUsedInAllContent,
  getCategoriesUsedInAllContent,
} from '@/core/context/configuration/usedCategories';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredCategory } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import { type Collection, countItems, listOf, sumBy } from '../collections';
import { getLessonsFromCategory } from '../lesson/groupings';
import type { DecoratedLesson } from '../lesson/types';
import type { Id } from '../records/common';
import type { Tip } from '../records/tips';
import type { Track } from '../records/tracks';
import { getTipsFromCategory } from '../tip/storedTips';
import { getTracksFromCategory } from '../track/rules';
import { type CategoriesById, getRootCategoryId, isSubCategory, selectRootCategories } from './categories';

// How much content lies under a category, and under which ones there is any.

type Lessons = Collection<DecoratedLesson> | undefined;
type Tips = Collection<Tip> | undefined;
type Tracks = Collection<Track> | undefined;
type MaybeCategory = StoredCategory | null | undefined;

export const getUsedRootCategories: (state: AppState) => CategoriesById = createSelector(
  [
    getCategoriesIdsUsedInAllContent,
    (state: AppState) => state.categories.categories,
    (state: AppState) => selectRootCategories(state),
  ],
  (usedIds, categories, roots) => {
    // An id that leads to no category puts undefined in the set, which matches no root. Filtering
    // the sorted roots keeps them in order of name.
    const usedRootIds = new Set([...usedIds].map((id) => getRootCategoryId(id, categories)));
    return roots.filter(({ _id }) => usedRootIds.has(_id));
  },
);
export const getNbrOfUsedRootCategories = (state: AppState): number => getUsedRootCategories(state).size;
/**
 * Counts the sub-categories in use themselves, without looking at their roots.
 */
export const getNbrOfUsedSubCategories: (state: AppState) => number = createSelector(
  [getCategoriesUsedInAllContent],
  (categories) => categories.count(isSubCategory),
);

/**
 * A missing list counts as empty here, so a number comes out before everything has loaded; the
 * sorting functions below return an empty list instead.
 */
export const getNumberOfLessonsAndTipsVideoInCategory = memo(
  (lessons: Lessons, tips: Tips, category: MaybeCategory, areChildrenIncluded?: boolean): number =>
    category
      ? countItems(getLessonsFromCategory(lessons ?? [], category, areChildrenIncluded)) +
        countItems(getTipsFromCategory(tips ?? [], category, areChildrenIncluded))
      : 0,
);
/**
 * Adds the tracks to the count of lessons and tips, with the same choice about children for all
 * three.
 */
export const getNumberOfAllContentInCategory = memo(
  (
    tracks: Tracks,
    lessons: Lessons,
    tips: Tips,
    category: MaybeCategory,
    areChildrenIncluded?: boolean,
  ): number =>
    category
      ? getNumberOfLessonsAndTipsVideoInCategory(lessons, tips, category, areChildrenIncluded) +
        countItems(getTracksFromCategory(tracks ?? [], category, areChildrenIncluded))
      : 0,
);

/** Root category id to the number of times that something is filed under it or below it. */
export type RootDistribution = ReadonlyMap<Id, number>;

/**
 * Each call makes a memoised function of its own, so lessons, tips and tracks don't share a cache.
 * The reader tells where an item keeps its category ids, since the field differs by kind.
 */
const distributeOverRoots = <Item>(readCategoryIds: (item: Item) => readonly Id[] | undefined) =>
  memo((items: Collection<Item> | undefined, categories: CategoriesById | undefined): RootDistribution => {
    const counts = new Map<Id, number>();
    for (const item of listOf(items))
      for (const id of readCategoryIds(item) ?? []) {
        // An unknown category, or one whose parent isn't in the map, gives no root id and is
        // skipped. An item under two sub-categories of one root passes here twice and adds 2.
        const rootId = getRootCategoryId(id, categories);
        if (rootId) counts.set(rootId, (counts.get(rootId) ?? 0) + 1);
      }
    return counts;
  });

export const createRootCategoryDistributionFromLessons = distributeOverRoots(
  ({ categories }: DecoratedLesson) => categories,
);
export const createRootCategoryDistributionFromTips = distributeOverRoots(
  ({ _categoryIds }: Tip) => _categoryIds,
);
export const createRootCategoryDistributionFromTracks = distributeOverRoots(
  ({ categories }: Track) => categories,
);

type Roots = Collection<StoredCategory> | undefined;

/** The fullest first; equal ones stay in their order. */
const sortByCount = (
  roots: Roots,
  distributions: readonly RootDistribution[],
  maximum?: number,
): readonly StoredCategory[] =>
  listOf(roots)
    .map((root) => ({ root, count: sumBy(distributions, (counts) => counts.get(root._id) ?? 0) }))
    .filter(({ count }) => count > 0)
    .sort((one, other) => other.count - one.count)
    .slice(0, maximum || undefined)
    .map(({ root }) => root);

/**
 * Stays empty until both lists are there, so that no order is shown that the second list would
 * overturn. Roots without content are left out, and a maximum of 0 or none means no limit.
 */
export const sortCategoryByNbOfLessonsAndTipsVideo = memo(
  (
    roots: Roots,
    categories: CategoriesById,
    lessons: Lessons,
    tips: Tips,
    maximum?: number,
  ): readonly StoredCategory[] =>
    lessons && tips
      ? sortByCount(
          roots,
          [
            createRootCategoryDistributionFromLessons(lessons, categories),
            createRootCategoryDistributionFromTips(tips, categories),
          ],
          maximum,
        )
      : [],
);

/**
 * Ranks with tracks as well, and waits for all three lists. Tips come before lessons in the
 * parameters here, the other way round than above. A root with 2 lessons loses to one with a
 * lesson, a tip and a track, 2 to 3; without tracks they would tie and keep the order of the
 * roots.
 */
export const sortCategoryByNbrOfContent = memo(
  (
    roots: Roots,
    categories: CategoriesById,
    tips: Tips,
    lessons: Lessons,
    tracks: Tracks,
    maximum?: number,
  ): readonly StoredCategory[] =>
    lessons && tips && tracks
      ? sortByCount(
          roots,
          [
            createRootCategoryDistributionFromLessons(lessons, categories),
            createRootCategoryDistributionFromTips(tips, categories),
            createRootCategoryDistributionFromTracks(tracks, categories),
          ],
          maximum,
        )
      : [],
);
