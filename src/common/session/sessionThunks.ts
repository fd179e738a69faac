import { concat, defer, EMPTY, from, merge, type Observable, switchMap, takeUntil, timer } from 'rxjs';
import { resetRoot } from '@/common/navigation/navigationService';
import { forgetAddress } from '@/common/navigation/rememberedAddress';
import { DRAWER_INITIAL_ROUTE } from '@/common/navigation/routes';
import { getCurrentFCMKey, getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { isSharedDevice } from '@/core/context/configuration/devices';
import { getSession, sessionChanges } from '@/core/session/session';
import {
  CHANGE_IS_SHARED_DEVICE,
  REMOVE_MERGE_TOKEN,
  SAVE_MERGE_TOKEN,
} from '@/core/store/actions/appActionTypes';
import * as session from '@/core/store/sessionActions';
import type { ActionOf, Thunk } from '@/core/store/types';
import { translate } from '@/i18n/translator';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { notePresence } from '@/platform/lastPresence/lastPresence';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { setSigningOut, setUnsentWorkNotice } from './signingOut';

/** How long a sign-out waits for what the user made to reach the service. */
const LAST_SEND_LIMIT = 5000;

export const saveMergeToken = (token: string): ActionOf<typeof SAVE_MERGE_TOKEN> => ({
  type: SAVE_MERGE_TOKEN,
  token,
});

export const removeMergeToken = (): ActionOf<typeof REMOVE_MERGE_TOKEN> => ({ type: REMOVE_MERGE_TOKEN });

/** Its code came with the signed-in part of the app. */
let synchronisation: typeof import('@/core/synchronisation/synchronisation') | undefined;

/**
 * One last pass of the synchronisation loop, after the one under way: that one may have begun before the latest answer.
 */
const sendWhatWaits = (): Thunk<Observable<unknown>> => (dispatch) =>
  getSession()
    ? defer(() => from(import('@/core/synchronisation/synchronisation'))).pipe(
        switchMap((module) => {
          synchronisation = module;
          return concat(dispatch(module.syncTempData()), dispatch(module.syncTempData()));
        }),
        takeUntil(merge(timer(LAST_SEND_LIMIT), sessionChanges)),
      )
    : EMPTY;

/** On a device of one's own nothing of a session stays behind. */
const eraseMedia = (): Thunk => (dispatch) => {
  import('@/core/offline/evictions')
    .then(({ destroyAllOfflineFiles }) => dispatch(destroyAllOfflineFiles()).subscribe())
    .catch(captureException);
};

const endSession = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const ownerMemberId = getCurrentOwnerMemberId(state);
  const fcmKey = getCurrentFCMKey(state);

  resetRoot({ index: 0, routes: [{ name: DRAWER_INITIAL_ROUTE }] });
  onNextFrame(() => {
    dispatch(session.logout(undefined, ownerMemberId, fcmKey));
    if (!isBrowserBuild && !isSharedDevice(state)) dispatch(eraseMedia());
    import('@/core/learner-api/tips-writing/leftFiles')
      .then(({ removeLeftFiles }) => removeLeftFiles(state))
      .catch(captureException);
    setSigningOut(false);
    // A sign-in by link ends whatever session there is; where there was none, its visitor is still on the way.
    if (state.userProfile.token) onNextFrame(forgetAddress);
    const callbacks = waitingForEnd;
    waitingForEnd = [];
    for (const callback of callbacks) onNextFrame(callback);
  });
};

let waitingForEnd: readonly (() => void)[] = [];
let isEnding = false;

/** What waits to be sent gets a last chance. The app is covered meanwhile: whoever takes the device next sees nothing. */
const leave =
  (atEnd?: Thunk): Thunk =>
  (dispatch) => {
    if (isEnding) return;
    isEnding = true;
    if (getSession()) setSigningOut(true);
    const finish = (): void => {
      isEnding = false;
      dispatch(endSession());
      // The store is emptied with the next frame, whatever goes wrong here.
      if (atEnd) dispatch(atEnd);
    };
    dispatch(sendWhatWaits()).subscribe({ complete: finish, error: finish });
  };

/** Ends the session, whatever waits: that stays in the journal. */
export const logout =
  (callback?: () => void): Thunk =>
  (dispatch) => {
    if (callback) waitingForEnd = [...waitingForEnd, callback];
    dispatch(leave());
  };

/** Settled before the session ends: the store knows nothing of it afterwards. */
const noteUnsentWork = (): Thunk => (dispatch) => {
  if (synchronisation && dispatch(synchronisation.hasWorkForLater()))
    setUnsentWorkNotice(translate('global-user:parameters.unsentWorkAtLogout'));
};

/** For who presses "log out" themself: they hear of work that could not be sent. */
export const signOut = (): Thunk => leave(noteUnsentWork());

/** Keeps the user's word on whether others use this device; without a value, the opposite of what holds now. */
export const toggleIsSharedDevice =
  (value?: boolean): Thunk =>
  (dispatch, getState) => {
    // Whoever says so is there, however long nobody was noted.
    const here = getSession();
    if (here) notePresence(here.startedAt);
    dispatch({ type: CHANGE_IS_SHARED_DEVICE, isSharedDevice: value ?? !isSharedDevice(getState()) });
  };
