/*
 * Gathers the counts for the menu into one object. The selector's inputs are plain numbers, so it
 * returns the same object while the counts stay equal, even if other parts of the state change.
 */
import { createSelector } from 'reselect';
import { getAllUserUncompletedBattles } from '@/core/model/battle/rules';
import { getUnreadNotificationsUserHistoryNumber } from '@/core/model/user/notificationSelectors';
import { getOwnBadgesNotAknowledged } from '@/core/model/user/ownBadges';
import type { AppState } from '@/core/store/state/AppState';

/** How much of each kind waits for the user. */
export interface MenuCounts {
  readonly badges: number;
  readonly battles: number;
  readonly notifications: number;
}

const countOwnBattles = (state: AppState): number => {
  const userId = state.userProfile._id;
  // Without a user id no battles are looked up and the count is 0.
  return userId ? (getAllUserUncompletedBattles(state, userId)?.size ?? 0) : 0;
};

export const getMenuCounts = createSelector(
  [
    (state: AppState) => getOwnBadgesNotAknowledged(state).length,
    countOwnBattles,
    getUnreadNotificationsUserHistoryNumber,
  ],
  (badges, battles, notifications): MenuCounts => ({ badges, battles, notifications }),
);
