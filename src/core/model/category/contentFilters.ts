/** The social filter of a content list; each kind of content applies it in its own way. */
export const CONTENT_FILTERS = {
  EPHEMERAL_CAPSULES: 'ephemeral-capsules',
  MOST_VIEWED: 'most-viewed',
  TOP_RATED: 'top-rated',
  FEATURED: 'featured',
  ACHIEVED: 'achieved',
  ACTIVE: 'active',
  FAVORITE: 'favorite',
  DISTRIBUTED_CONTENT: 'distributed-content',
  COMMUNITIES: 'communities',
  FOR_ME: 'for-me',
  MOST_RECENT: 'most-recent',
} as const;
