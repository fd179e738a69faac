import type { Id } from '@/core/model/records/common';

/** The feed that everybody of the organisation sees; the others are named by their group. */
export const MAIN_FEED_ID = 'mainFeed';

export const ITimelineActionTypes = {
  ACTIVITY_CAPSULE_PUBLISHED: 'activity-capsule-published',
  ACTIVITY_TIPS_PUBLISHED: 'activity-tips-published',
  ACTIVITY_TIPS_NEWS_PUBLISHED: 'activity-tips-news-published',
  ACTIVITY_TIPS_QUESTION_PUBLISHED: 'activity-tips-question-published',
  AUTO_RANKING: 'auto-ranking',
  AUTO_MEMORIZATION_SUGGESTION: 'auto-memorization-suggestion',
  /** Withdraws another item; never shown. */
  REMOVE_TIMELINE_ACTION_BY_ID: 'remove-timeline-action-by-id',
  ACTIVITY_NEW_BADGE: 'activity-new-badge',
  ACTIVITY_SHARE_CAPSULE: 'activity-share-capsule',
  ACTIVITY_SHARE_TIPS: 'activity-share-tips',
} as const;

/** The service's ids grow with the time of their making. */
export const isIdMoreRecentThanTheOther = (id: Id | undefined, other: Id | undefined): boolean =>
  Boolean(id) && (!other || (id ?? '') > other);
