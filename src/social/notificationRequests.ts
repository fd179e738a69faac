/*
 * Builds the two requests for the user's notification history: one fetches the list, the other
 * marks everything in it as read at the service.
 */
import type { NotificationHistoryItem } from '@/model/records/social';
import { FETCH_USER_NOTIFICATIONS, MARK_ALL_NOTIFICATIONS_AS_READ } from '@/store/actions/actionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get, post } from '@/store/request/urlBuilder';

/**
 * Fetches the whole history with no paging, so the request takes no arguments.
 */
export const fetchUserNotifications = (): RequestThunk<readonly NotificationHistoryItem[]> =>
  requestAction(
    get(({ segment }) => [segment, 'notification-history']),
    FETCH_USER_NOTIFICATIONS,
  );

/** They are read on the device at once. */
export const markAllNotificationsAsRead = (): RequestThunk<unknown> =>
  requestAction(
    post(({ segment }) => [segment, 'notification-history', 'read']),
    MARK_ALL_NOTIFICATIONS_AS_READ,
  );
