/*
 * Derives an unread count and a newest-first list from the stored notifications; both are worked
 * out again when that collection is replaced.
 */
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';

export const getUserNotifications = (state: AppState) => state.userNotifications.userNotifications;

/**
 * A missing flag counts as unread too.
 */
export const getUnreadNotificationsUserHistoryNumber = createSelector(
  [getUserNotifications],
  (notifications) => notifications.count(({ seen }) => seen !== true),
);

export const getUserNotificationsSortByDate = createSelector([getUserNotifications], (notifications) =>
  [...notifications.values()].sort((one, other) =>
    (other.creationDate ?? '').localeCompare(one.creationDate ?? ''),
  ),
);
