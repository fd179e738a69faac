export const IUserRole = {
  MEMBER: 'member',
  ADMIN: 'admin',
  SERVICE: 'service',
  BETA: 'beta',
  DEMO: 'demo',
} as const;

/** In a feed; an animator may pin. */
export const IFeedRoles = { ANIMATOR: 'animator', NONE: 'none' } as const;
