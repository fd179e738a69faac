/*
 * Reads the notifications from the state and counts the unread ones, again only when the list
 * changes.
 */
import { createSelector } from 'reselect';
import type { AppState } from '@/store/state/AppState';

export const getUserNotifications = (state: AppState) => state.userNotifications.userNotifications;

/**
 * A missing seen counts as unread.
 */
export const getUnreadNotificationsUserHistoryNumber = createSelector(
  [getUserNotifications],
  (notifications) => notifications.count(({ seen }) => seen !== true),
);
