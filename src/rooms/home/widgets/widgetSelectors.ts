/*
 * Chooses which titled blocks of lessons the home page shows, and in what order. One memoised
 * selector yields a function that turns block types and a map of lessons into filled blocks,
 * leaving out empty ones. The selectors for the learner's own, the distributed and the
 * organisation's blocks call it with their own types. Two plain functions then reorder finished
 * blocks without changing the array they are given.
 */
import { createSelector } from 'reselect';
import {
  getWidgetCarouselBlocList,
  isWidgetLessonCarouselActive,
} from '@/core/context/configuration/homeConfig';
import { canDistributeContent } from '@/core/context/design/designSelectors';
import { listOf } from '@/core/model/collections';
import { LESSON_CAROUSEL_BLOCLIST as BLOCKS } from '@/core/model/learner/constants';
import {
  getUnmanagedGroupDistributedLessonIds,
  selectOwnDistributedContentIds,
} from '@/core/model/learner/distributedContent';
import {
  getFavoritePlaylistTrack,
  getLatestAccessibleLessonIds,
  getLessonsActivities,
} from '@/core/model/learner/loading';
import {
  filterLessonsOnlyAvailableInTracks,
  getLessonsByBlockCarouselType,
  hasFeaturedLessons,
} from '@/core/model/lesson/lists';
import { getAllAvailableLessons, type LessonsById } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';

/** One titled selection of lessons. */
export interface LessonBlock {
  readonly type: string;
  readonly lessons: readonly DecoratedLesson[];
}

/**
 * Shared, so that a switched-off widget gets the same array each time and is not redrawn.
 */
const NO_BLOCKS: readonly LessonBlock[] = [];

/**
 * Serves as order and as admission: getCarouselBlocks drops types that are not listed, and
 * sortPages would put them first, since indexOf gives -1.
 */
const PAGE_ORDER: readonly string[] = [
  BLOCKS.FEATURED,
  BLOCKS.MOST_RECENT,
  BLOCKS.MOST_VIEWED,
  BLOCKS.BEST_RATINGS,
  BLOCKS.ONGOING,
  BLOCKS.FAVORITE,
  BLOCKS.FOR_ME,
  BLOCKS.COMMUNITIES,
];

/** Featured and newest come first, the others as the organisation ordered them. */
const FIRST: readonly string[] = [BLOCKS.FEATURED, BLOCKS.MOST_RECENT];

/**
 * For the list [BEST_RATINGS, MOST_RECENT, FEATURED] the result is [FEATURED, MOST_RECENT,
 * BEST_RATINGS]. If latestIds is empty, MOST_RECENT falls out and the other two keep that order.
 */
export const getOrderedLessonCarouselTabs = (
  lessons: Parameters<typeof hasFeaturedLessons>[0],
  blockList: readonly string[] | undefined,
  latestIds: readonly Id[],
): readonly string[] => {
  if (!blockList || !listOf(lessons).length) return [];
  // Only these two types are checked for content here; other empty blocks are dropped once they
  // have been filled.
  const usable = blockList.filter(
    (block) =>
      (block !== BLOCKS.FEATURED || hasFeaturedLessons(lessons)) &&
      (block !== BLOCKS.MOST_RECENT || latestIds.length > 0),
  );
  return [
    ...FIRST.filter((block) => usable.includes(block)),
    ...usable.filter((block) => !FIRST.includes(block)),
  ];
};

/** Finds the lessons of blocks; it changes only when something that they are made of does. */
const getBlockFiller = createSelector(
  [
    selectOwnDistributedContentIds,
    getUnmanagedGroupDistributedLessonIds,
    getLessonsActivities,
    getFavoritePlaylistTrack,
    getLatestAccessibleLessonIds,
  ],
  (ownIds, communitiesIds, activities, favorites, latestIds) =>
    (types: readonly string[], lessons: LessonsById): readonly LessonBlock[] =>
      types
        .map((type) => ({
          type,
          lessons: listOf(
            getLessonsByBlockCarouselType(
              ownIds,
              communitiesIds,
              lessons,
              activities,
              favorites,
              latestIds,
              type,
            ),
          ),
        }))
        .filter(({ lessons: found }) => found.length > 0),
);

/** What the learner is in the middle of, and what they keep, wherever they found it. */
export const getMyLessonBlocks = createSelector([getBlockFiller, getAllAvailableLessons], (fill, lessons) =>
  fill([BLOCKS.ONGOING, BLOCKS.FAVORITE], lessons),
);

/**
 * Depends on the switch for distributing content; the learner's own blocks above do not.
 */
export const getDistributedBlocks = createSelector(
  [getBlockFiller, getAllAvailableLessons, canDistributeContent],
  (fill, lessons, isEnabled) => (isEnabled ? fill([BLOCKS.FOR_ME, BLOCKS.COMMUNITIES], lessons) : NO_BLOCKS),
);

/** What the organisation shows on everybody's home page. */
export const getCarouselBlocks = createSelector(
  [
    getBlockFiller,
    getAllAvailableLessons,
    getLatestAccessibleLessonIds,
    getWidgetCarouselBlocList,
    isWidgetLessonCarouselActive,
  ],
  (fill, lessons, latestIds, blockList, isActive) => {
    if (!isActive) return NO_BLOCKS;
    // Newest ids may point to lessons that are not available. If none of them is, the list is
    // empty and the tab for the newest goes.
    const knownIds = latestIds.filter((id) => lessons.has(id));
    const tabs = getOrderedLessonCarouselTabs(lessons, blockList, knownIds);
    // The tabs were chosen from all available lessons, but are filled from the filtered ones. A
    // block that ends up empty this way is removed by the filler.
    return fill(
      tabs.filter((tab) => PAGE_ORDER.includes(tab)),
      filterLessonsOnlyAvailableInTracks(lessons),
    );
  },
);

/** Phones have one order for everybody. */
export const sortPages = (blocks: readonly LessonBlock[]): readonly LessonBlock[] =>
  [...blocks].sort((one, other) => PAGE_ORDER.indexOf(one.type) - PAGE_ORDER.indexOf(other.type));

/** The first featured lessons may stand right above: then all of them come last, and not twice in a row. */
export const putFeaturedLast = (blocks: readonly LessonBlock[]): readonly LessonBlock[] => [
  ...blocks.filter(({ type }) => type !== BLOCKS.FEATURED),
  ...blocks.filter(({ type }) => type === BLOCKS.FEATURED),
];
