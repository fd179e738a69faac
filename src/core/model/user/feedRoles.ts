/** What somebody is in the main feed or in a community. An animator may pin. */
export const IFeedRoles = { ANIMATOR: 'animator', NONE: 'none' } as const;
