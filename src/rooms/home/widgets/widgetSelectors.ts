import { createSelector } from 'reselect';
import {
  getWidgetCarouselBlocList,
  isWidgetLessonCarouselActive,
  isWidgetLessonFeaturedActive,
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
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';

/** One titled selection of lessons. */
export interface LessonBlock {
  readonly type: string;
  readonly lessons: readonly DecoratedLesson[];
}

const NO_BLOCKS: readonly LessonBlock[] = [];

/** Featured and newest come first, the others as the organisation ordered them. */
const FIRST: readonly string[] = [BLOCKS.FEATURED, BLOCKS.MOST_RECENT];

export const getOrderedLessonCarouselTabs = (
  lessons: Parameters<typeof hasFeaturedLessons>[0],
  blockList: readonly string[] | undefined,
  latestIds: readonly Id[],
): readonly string[] => {
  if (!blockList || !listOf(lessons).length) return [];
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

/** Finds the lessons of a block; it changes only when something that they are made of does. */
const getBlockFiller = createSelector(
  [
    selectOwnDistributedContentIds,
    getUnmanagedGroupDistributedLessonIds,
    (state: AppState) => filterLessonsOnlyAvailableInTracks(getAllAvailableLessons(state)),
    getLessonsActivities,
    getFavoritePlaylistTrack,
    getLatestAccessibleLessonIds,
  ],
  (...inputs) =>
    (types: readonly string[]): readonly LessonBlock[] =>
      types
        .map((type) => ({ type, lessons: listOf(getLessonsByBlockCarouselType(...inputs, type)) }))
        .filter(({ lessons }) => lessons.length > 0),
);

/** What the learner is in the middle of, and what they keep. */
export const getMyLessonBlocks = createSelector([getBlockFiller], (fill) =>
  fill([BLOCKS.ONGOING, BLOCKS.FAVORITE]),
);

export const getDistributedBlocks = createSelector(
  [getBlockFiller, canDistributeContent],
  (fill, isEnabled) => (isEnabled ? fill([BLOCKS.FOR_ME, BLOCKS.COMMUNITIES]) : NO_BLOCKS),
);

const OWN_WIDGETS: ReadonlySet<string> = new Set([
  BLOCKS.ONGOING,
  BLOCKS.FAVORITE,
  BLOCKS.FOR_ME,
  BLOCKS.COMMUNITIES,
]);

/** What the organisation shows on everybody's home page. Blocks with a widget of their own are not shown twice. */
export const getCarouselBlocks = createSelector(
  [
    getBlockFiller,
    getAllAvailableLessons,
    getLatestAccessibleLessonIds,
    getWidgetCarouselBlocList,
    isWidgetLessonCarouselActive,
    isWidgetLessonFeaturedActive,
  ],
  (fill, lessons, latestIds, blockList, isActive, hasFeaturedWidget) => {
    if (!isActive) return NO_BLOCKS;
    const knownIds = latestIds.filter((id) => lessons.has(id));
    const tabs = getOrderedLessonCarouselTabs(lessons, blockList, knownIds);
    return fill(
      tabs.filter((tab) => !OWN_WIDGETS.has(tab) && !(hasFeaturedWidget && tab === BLOCKS.FEATURED)),
    );
  },
);
