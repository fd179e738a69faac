/** Lesson blocks that an organisation may put on its home screen. */
export const LESSON_CAROUSEL_BLOCLIST = {
  BEST_RATINGS: 'lesson-best-rating',
  MOST_VIEWED: 'lesson-most-view',
  MOST_RECENT: 'lesson-most-recent',
  FEATURED: 'lesson-featured',
  FAVORITE: 'favorite-lessons',
  ONGOING: 'ongoing-lessons',
  DISTRIBUTED_CONTENT: 'distributed-content',
  COMMUNITIES: 'communities',
  FOR_ME: 'for-me',
} as const;

export const TEAM_USER_DISTRIBUTED_CONTENT_TABS = { TO_LEARNER: 'to-learner', TO_GROUP: 'to-group' } as const;

export const DEVICE_TYPES = { PERSONAL: 'personal', MIXED: 'mixed', SHARED: 'shared' } as const;

/**
 * In milliseconds, so the two durations below are too.
 */
const MINUTE = 60_000;
/**
 * 10 * 60_000 = 600_000 ms.
 */
export const NEED_IDENTITY_CHECK_DEFAULT_DURATION = 10 * MINUTE;
/**
 * 60 * 60_000 = 3_600_000 ms, six times the identity check's duration, so with these defaults the
 * identity check comes due first.
 */
export const NEED_LOGIN_DEFAULT_DURATION = 60 * MINUTE;
