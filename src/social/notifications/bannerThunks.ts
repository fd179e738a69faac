/*
 * Makes the plain actions that add a banner and remove one by its index; they only describe the
 * change and request nothing.
 */
import { ADD_NOTIFICATION, REMOVE_NOTIFICATION } from '@/store/actions/appActionTypes';
import type { BannerNotification } from '@/store/state/appContext';
import type { AppAction } from '@/store/types';

export const addNotification = (notification: BannerNotification): AppAction => ({
  type: ADD_NOTIFICATION,
  notification,
});

export const removeNotification = (index: number): AppAction => ({ type: REMOVE_NOTIFICATION, index });
