import type { Observable } from 'rxjs';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import { FETCH_USER_NOTIFICATIONS, SAVE_FCM_TOKEN } from '@/core/store/actions/generalActionTypes';
import { MARK_ALL_NOTIFICATIONS_AS_READ } from '@/core/store/actions/memberActionTypes';
import { RefreshCreator } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';

export const fetchUserNotifications = (): RequestThunk<readonly NotificationHistoryItem[]> =>
  requestAction(
    get(({ segment }) => [segment, 'notification-history']),
    FETCH_USER_NOTIFICATIONS,
  );

const refresh = RefreshCreator({ timeInSeconds: 60 });

export const refreshUserNotifications = (): Thunk<Observable<unknown>> => (dispatch) =>
  refresh({ func: () => dispatch(fetchUserNotifications()) });

/** Lets the service reach this device. It forgets the device at the logout, which names the same token. */
export const saveFcmToken = (token: string): RequestThunk<unknown> =>
  requestAction(
    post(({ segments }) => [segments, 'me', 'pnkeys'], {
      body: { key: token, type: 'fcm', userAgent: 'todo' },
    }),
    SAVE_FCM_TOKEN,
    { token },
  );

/** They are read on the device at once. */
export const markAllNotificationsAsRead = (): RequestThunk<unknown> => (dispatch, getState) =>
  dispatch(
    requestAction(
      post(({ segment }) => [segment, 'notification-history', 'read']),
      MARK_ALL_NOTIFICATIONS_AS_READ,
      { ids: [...getState().userNotifications.userNotifications.keys()] },
    ),
  );
