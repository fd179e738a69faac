/*
 * Gathers the numbers of badges, battles and notifications that wait for the user into one
 * memoised object.
 */
import { createSelector } from 'reselect';
import { getAllUserUncompletedBattles } from '@/model/battle/rules';
import { getOwnBadgesNotAknowledged } from '@/profile/badges/ownBadges';
import { getUnreadNotificationsUserHistoryNumber } from '@/social/notifications/notificationSelectors';
import type { AppState } from '@/store/state/AppState';

/** How much of each kind waits for the user. */
export interface MenuCounts {
  readonly badges: number;
  readonly battles: number;
  readonly notifications: number;
}

/**
 * Gives 0 as long as the profile has no id, and when the selector returns nothing.
 */
const countOwnBattles = (state: AppState): number => {
  const userId = state.userProfile._id;
  return userId ? (getAllUserUncompletedBattles(state, userId)?.size ?? 0) : 0;
};

/**
 * The inputs are numbers, not lists: a new badge array of the same length leaves them equal, so
 * the same object comes back and its readers need not redraw.
 */
export const getMenuCounts = createSelector(
  [
    (state: AppState) => getOwnBadgesNotAknowledged(state).length,
    countOwnBattles,
    getUnreadNotificationsUserHistoryNumber,
  ],
  (badges, battles, notifications): MenuCounts => ({ badges, battles, notifications }),
);
