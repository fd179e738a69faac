/** The blocks that a home screen can be made of. */
export const WIDGETS = {
  CATALOG_CATEGORIES: 'catalogCategories',
  LIVE_SESSIONS: 'liveSessions',
  LESSON_FEATURED: 'lessonFeatured',
  LESSON_TABS_VIEWER: 'lessonTabsViewer',
  TIPS_HORIZONTAL_SCROLL: 'tipsHorizontalScroll',
  TRACK_LARGE_LIST: 'trackLargeList',
  AUTHOR_SMALL: 'authorSmall',
  GLOBAL_STATS_SMALL: 'globalStatsSmall',
  RANKING_SMALL: 'rankingSmall',
  RECOMMENDED_TRACKS: 'recommendedTracks',
  MY_LESSONS: 'my-lessons',
  DISTRIBUTED_CONTENTS: 'distributed-contents',
  SESSIONS: 'sessions',
  EPHEMERAL_CAPSULES: 'ephemeral-capsules',
  PRODUCT_SHEETS_HORIZONTAL_SCROLL: 'product-sheets-horizontal-scroll',
} as const;
