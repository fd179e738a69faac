/** Under these names the lesson table keeps its filters. */
export const FilterType = {
  AUTHORS: 'authors',
  STATUS: 'statuses',
  TRACKS: 'tracks',
  CATEGORIES: 'categories',
  TYPES: 'types',
  CREATOR_GROUP: 'creatorGroup',
} as const;
