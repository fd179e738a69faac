/** Requests of the activity feed. */
export const TimelineActionsActionTypes = {
  FETCH_GLOBAL_FEED_ACTIONS: '@timeline-actions/fetch-global-feed-actions',
  FETCH_OLD_FEED_ACTIONS: '@timeline-actions/fetch-old-feed-actions',
  FETCH_ACTIONS_GROUP_BY_FEEDS: '@timeline-actions/fetch-actions-group-by-feeds',
  FETCH_PINNED_ACTIONS_GROUP_BY_FEED: '@timeline-actions/fetch-pinned-actions-group-by-feed',
  PIN_TIMELINE_ACTION: '@timeline-actions/pin-timeline-action',
  UNPIN_TIMELINE_ACTION: '@timeline-actions/unpin-timeline-action',
  UPDATE_MOST_RECENT_FEED_ITEM_VIEWED: '@timeline-actions/update-most-recent-feed-item-viewed',
} as const;
