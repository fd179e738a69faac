/**
 * The role names as constants, with their literal types kept.
 */
export const IUserRole = {
  MEMBER: 'member',
  ADMIN: 'admin',
  SERVICE: 'service',
  BETA: 'beta',
  DEMO: 'demo',
} as const;
