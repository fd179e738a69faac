/** Each list keeps its own filters. */
export const FILTER_KEYS = {
  LESSON_LIST: 'lesson-list',
  SEARCH: 'search-page',
  CATALOG: 'catalog',
  FEED: 'feed',
  LIVE_SESSION_CREATION: 'live-session-creation',
  PROFILE_LESSON_LIST: 'profile-lesson-list',
} as const;

/**
 * MAIN_FILTERS_DATA takes its values from here, so a value changed here changes there too, while
 * the keys stay.
 */
export const MAIN_FILTERS = {
  CATEGORY: 'categoryId',
  SUBCATEGORY: 'subCategoryId',
  LESSON_TYPES: 'types',
  SOCIAL: 'social',
  CONTENT_TYPES: 'contentTypes',
} as const;
