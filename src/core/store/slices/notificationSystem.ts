/*
 * Keeps notifications in order of arrival: new ones go to the end, and one is removed by its
 * position.
 */
import { List } from 'immutable';
import { ADD_NOTIFICATION, REMOVE_NOTIFICATION } from '@/core/store/actions/appActionTypes';
import type { NotificationSystemState } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';

const initialState: NotificationSystemState = { notifications: List() };

export const notificationSystem = (state = initialState, action: AppAction): NotificationSystemState => {
  switch (action.type) {
    case ADD_NOTIFICATION:
      return { notifications: state.notifications.push(action.notification) };
    case REMOVE_NOTIFICATION:
      // Later entries move up after a removal, so the index has to be taken from the list as it
      // stands now.
      return { notifications: state.notifications.delete(action.index) };
    default:
      return state;
  }
};
