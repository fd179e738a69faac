/*
 * Builds the plain actions that add a banner to the store and remove one, which is named by its
 * index, not its content.
 */
import { ADD_NOTIFICATION, REMOVE_NOTIFICATION } from '@/core/store/actions/appActionTypes';
import type { BannerNotification } from '@/core/store/state/appContext';
import type { AppAction } from '@/core/store/types';

export const addNotification = (notification: BannerNotification): AppAction => ({
  type: ADD_NOTIFICATION,
  notification,
});

export const removeNotification = (index: number): AppAction => ({ type: REMOVE_NOTIFICATION, index });
