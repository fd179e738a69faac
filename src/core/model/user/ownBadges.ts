/*
 * Takes the badges kept under the "me" profile and drops those that are acknowledged or whose ids
 * wait to be marked as read.
 */
import { createSelector } from 'reselect';
import type { UserBadge } from '@/core/model/records/organisation';
import type { AppState } from '@/core/store/state/AppState';

/**
 * One shared array keeps the selector's input unchanged while no badges are stored.
 */
const NONE: readonly UserBadge[] = [];

const getOwnBadges = (state: AppState): readonly UserBadge[] =>
  (state.profiles.profiles.get('me')?.get('badges') as readonly UserBadge[] | undefined) ?? NONE;

/** Badges that the user has not looked at yet, here or elsewhere. */
export const getOwnBadgesNotAknowledged = createSelector(
  [getOwnBadges, (state: AppState) => state.badgeRules.badgesToMarkAsRead],
  (badges, looked) => badges.filter(({ _id, acknowledged }) => !acknowledged && !looked.has(_id)),
);
