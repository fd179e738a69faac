/*
 * Keeps the notifications in an immutable List, where new ones go to the end and each is removed
 * by its position.
 */
import { List } from 'immutable';
import { ADD_NOTIFICATION, LOGOUT, REMOVE_NOTIFICATION } from '@/store/actions/appActionTypes';
import type { NotificationSystemState } from '@/store/state/appContext';
import type { AppAction } from '@/store/types';

const initialState: NotificationSystemState = { notifications: List() };

export const notificationSystem = (state = initialState, action: AppAction): NotificationSystemState => {
  switch (action.type) {
    case ADD_NOTIFICATION:
      return { notifications: state.notifications.push(action.notification) };
    case REMOVE_NOTIFICATION:
      // The index counts from 0 in the list of this moment: once 0 is removed, the former 1
      // becomes 0.
      return { notifications: state.notifications.delete(action.index) };
    case LOGOUT:
      return initialState;
    default:
      return state;
  }
};
