import { Map } from 'immutable';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import { FETCH_USER_NOTIFICATIONS, LOGOUT } from '@/core/store/actions/generalActionTypes';
import { MARK_ALL_NOTIFICATIONS_AS_READ, SELECT_MEMBER_CONFIG } from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { UserNotificationsState } from '@/core/store/state/users';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { latestDate } from './sinceCursor';
import { mergeRecords } from './sliceHelpers';

const initialState: UserNotificationsState = { userNotifications: Map(), since: null, status: null };

export const userNotifications = (state = initialState, action: AppAction): UserNotificationsState => {
  switch (action.type) {
    case FETCH_USER_NOTIFICATIONS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_USER_NOTIFICATIONS): {
      const fetched: readonly NotificationHistoryItem[] = action.payload ?? [];
      return {
        userNotifications: mergeRecords(state.userNotifications, fetched),
        since: fetched.reduce((since, { lastUpdate }) => latestDate(since, lastUpdate), state.since),
        status: 'loading-success',
      };
    }
    case reject(FETCH_USER_NOTIFICATIONS):
      return { ...state, status: 'loading-error' };
    case MARK_ALL_NOTIFICATIONS_AS_READ:
      return {
        ...state,
        userNotifications: state.userNotifications.map((item) => ({ ...item, seen: true })),
      };
    case resolve(MARK_ALL_NOTIFICATIONS_AS_READ): {
      // A list that was asked for meanwhile may have brought them back as they were.
      const read: ReadonlySet<string> = new Set(action.originalData?.ids);
      return {
        ...state,
        userNotifications: state.userNotifications.map((item) =>
          read.has(item._id) ? { ...item, seen: true } : item,
        ),
      };
    }
    case LOGOUT:
    case SELECT_MEMBER_CONFIG:
      return initialState;
    case REHYDRATE:
      return restoreSlice('userNotifications', initialState, action) ?? state;
    default:
      return state;
  }
};
