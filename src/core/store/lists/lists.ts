import type { Ms } from '@/core/model/records/common';
import type { Work } from './signals';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

interface List {
  /** How old it may get while somebody looks at it. The limits of its requests hold beside this. */
  readonly fresh: Ms;
  /** The own work that makes it old at once. */
  readonly after?: Work;
}

const list = (fresh: Ms, after?: Work): List => ({ fresh, after });

/**
 * How old may it be? One line a list or figure that a screen asks for itself. All others come with the refresh of
 * everything, at the start and each hour (`fetchAll`).
 */
export const LISTS = {
  user: list(HOUR, 'learning elsewhere'),
  sessions: list(5 * MINUTE),
  liveSessions: list(MINUTE),
  sessionsOfLesson: list(MINUTE),
  battles: list(5 * MINUTE, 'learning'),
  rankings: list(5 * MINUTE, 'points'),
  homeFigures: list(HOUR, 'points'),
  profile: list(5 * MINUTE, 'learning'),
  contributors: list(HOUR),
  notifications: list(MINUTE),
  /** Those two come with all the rest: an empty page asks by itself. */
  tips: list(HOUR),
  coachingGroups: list(HOUR),
  tip: list(5 * MINUTE),
  ownTips: list(MINUTE),
  productSheets: list(5 * MINUTE),
  milestones: list(MINUTE),
  managedGroups: list(HOUR),
  team: list(3 * MINUTE, 'managing'),
  teamContents: list(3 * MINUTE, 'managing'),
  reports: list(3 * MINUTE),
  registrations: list(3 * MINUTE),
} as const satisfies Readonly<Record<string, List>>;

export type ListName = keyof typeof LISTS;

export const getList = (name: ListName): List => LISTS[name];
