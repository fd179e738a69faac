import { Map } from 'immutable';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import { FETCH_USER_NOTIFICATIONS, MARK_NOTIFICATION_AS_READ } from '@/core/store/actions/generalActionTypes';
import { SELECT_MEMBER_CONFIG } from '@/core/store/actions/memberActionTypes';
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
    case MARK_NOTIFICATION_AS_READ:
    // A list that was asked for meanwhile may have brought it back as it was.
    case resolve(MARK_NOTIFICATION_AS_READ): {
      const id = action.originalData?._id;
      const item = state.userNotifications.get(id);
      return item
        ? { ...state, userNotifications: state.userNotifications.set(id, { ...item, seen: true }) }
        : state;
    }
    case SELECT_MEMBER_CONFIG:
      return initialState;
    case REHYDRATE:
      return restoreSlice('userNotifications', initialState, action) ?? state;
    default:
      return state;
  }
};
