import { defer, EMPTY, from, type Observable, switchMap, takeUntil, timer } from 'rxjs';
import { resetRoot } from '@/common/navigation/navigationService';
import { DRAWER_INITIAL_ROUTE } from '@/common/navigation/routes';
import {
  getCurrentFCMKey,
  getCurrentOwnerMemberId,
  isMultiAccountAppFromState,
} from '@/core/context/appContextSelectors';
import { isSharedDevice } from '@/core/context/configuration/devices';
import {
  CHANGE_IS_SHARED_DEVICE,
  REMOVE_MERGE_TOKEN,
  SAVE_MERGE_TOKEN,
} from '@/core/store/actions/appActionTypes';
import { fastUpdatePersistedData } from '@/core/store/persistence/storePersistence';
import { setOwnerMemberId } from '@/core/store/request/chosenOwner';
import { resetRefreshCacheKeys } from '@/core/store/request/refreshThrottles';
import * as session from '@/core/store/sessionActions';
import type { AppAction, Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { onNextFrame } from '@/platform/scheduler/scheduler';

/** How long a sign-out waits for what the user made to reach the service. */
const LAST_SEND_LIMIT = 5000;

export const saveMergeToken = (token: string): AppAction => ({ type: SAVE_MERGE_TOKEN, token });

export const removeMergeToken = (): AppAction => ({ type: REMOVE_MERGE_TOKEN });

/** One last pass of the synchronisation loop. Its code came with the signed-in part of the app. */
const sendWhatWaits = (): Thunk<Observable<unknown>> => (dispatch, getState) =>
  getState().userProfile.token
    ? defer(() => from(import('@/core/synchronisation/synchronisation'))).pipe(
        switchMap(({ syncTempData }) => dispatch(syncTempData())),
        takeUntil(timer(LAST_SEND_LIMIT)),
      )
    : EMPTY;

/** On a device of one's own nothing of a session stays behind. */
const eraseMedia = (): Thunk => (dispatch) => {
  import('@/core/offline/evictions')
    .then(({ destroyAllOfflineFiles }) => dispatch(destroyAllOfflineFiles()).subscribe())
    .catch(captureException);
};

const endSession =
  (callback?: () => void): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    const ownerMemberId = getCurrentOwnerMemberId(state);
    const fcmKey = getCurrentFCMKey(state);

    resetRoot({ index: 0, routes: [{ name: DRAWER_INITIAL_ROUTE }] });
    onNextFrame(() => {
      if (isMultiAccountAppFromState(state)) setOwnerMemberId(null);
      resetRefreshCacheKeys();
      dispatch(session.logout(undefined, ownerMemberId, fcmKey));
      if (!isBrowserBuild && !isSharedDevice(state)) dispatch(eraseMedia());
      fastUpdatePersistedData();
      if (callback) onNextFrame(callback);
    });
  };

/** Signs the user out. What waits to be sent gets a last chance, and stays in the journal when it fails. */
export const logout =
  (callback?: () => void): Thunk =>
  (dispatch) => {
    const finish = (): void => dispatch(endSession(callback));
    dispatch(sendWhatWaits()).subscribe({ complete: finish, error: finish });
  };

/** Keeps the user's word on whether others use this device; without a value, the opposite of what holds now. */
export const toggleIsSharedDevice =
  (value?: boolean): Thunk =>
  (dispatch, getState) => {
    dispatch({ type: CHANGE_IS_SHARED_DEVICE, isSharedDevice: value ?? !isSharedDevice(getState()) });
  };
