import type { Id } from '@/core/model/records/common';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import {
  FETCH_USER_NOTIFICATIONS,
  MARK_NOTIFICATION_AS_READ,
  SAVE_FCM_TOKEN,
} from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post } from '@/core/store/request/urlBuilder';

export const fetchUserNotifications = (): RequestThunk<readonly NotificationHistoryItem[]> =>
  requestAction(
    get(({ segment }) => [segment, 'notification-history']),
    FETCH_USER_NOTIFICATIONS,
  );

/** Lets the service reach this device. It forgets the device at the logout, which names the same token. */
export const saveFcmToken = (token: string): RequestThunk<unknown> =>
  requestAction(
    post(({ segments }) => [segments, 'me', 'pnkeys'], {
      body: { key: token, type: 'fcm', userAgent: 'todo' },
    }),
    SAVE_FCM_TOKEN,
    { token },
  );

/** It is read on the device at once. */
export const markAsRead = (notificationId: Id): RequestThunk<unknown> =>
  requestAction(
    post(({ segment }) => [segment, 'notification-history', notificationId, 'read']),
    MARK_NOTIFICATION_AS_READ,
    { _id: notificationId },
  );
