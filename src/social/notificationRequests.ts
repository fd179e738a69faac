import type { NotificationHistoryItem } from '@/model/records/social';
import { FETCH_USER_NOTIFICATIONS } from '@/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { get } from '@/store/request/urlBuilder';

export const fetchUserNotifications = (): RequestThunk<readonly NotificationHistoryItem[]> =>
  requestAction(
    get(({ segment }) => [segment, 'notification-history']),
    FETCH_USER_NOTIFICATIONS,
  );
