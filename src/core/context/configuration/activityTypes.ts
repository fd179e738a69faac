import type { Ms } from '@/core/model/records/common';

/** How often the running activity's duration is taken. */
export const ACTIVITY_SYNC_INTERVAL: Ms = 10_000;
export const INACTIVITY_DURATION: Ms = 180_000;

/** What the user is doing, for the time spent. */
export const ACTIVITY_TYPES = {
  LEARN: 'learn',
  EXPLORE: 'explore',
  TEACHING: 'teaching',
  SOCIAL: 'social',
  INTROSPECTION: 'introspection',
  LAUNCH: 'launch',
  MEMORIZE: 'memorize',
} as const;
