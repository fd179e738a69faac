import { createElement, type ReactNode } from 'react';
import { concat, defer, EMPTY, from, merge, noop, type Observable, switchMap, takeUntil, timer } from 'rxjs';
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
import type { ActionOf, AppDispatch, Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { setSigningOut } from './signingOut';

/** How long a sign-out waits for what the user made to reach the service. */
const LAST_SEND_LIMIT = 5000;

export const saveMergeToken = (token: string): ActionOf<typeof SAVE_MERGE_TOKEN> => ({
  type: SAVE_MERGE_TOKEN,
  token,
});

export const removeMergeToken = (): ActionOf<typeof REMOVE_MERGE_TOKEN> => ({ type: REMOVE_MERGE_TOKEN });

/**
 * One last pass of the synchronisation loop, after the one under way: that one may have begun before the latest answer.
 * Its code came with the signed-in part of the app.
 */
const sendWhatWaits = (): Thunk<Observable<unknown>> => (dispatch) =>
  getSession()
    ? defer(() => from(import('@/core/synchronisation/synchronisation'))).pipe(
        switchMap(({ syncTempData }) => concat(dispatch(syncTempData()), dispatch(syncTempData()))),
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
    setSigningOut(undefined);
    // A sign-in by link ends whatever session there is; where there was none, its visitor is still on the way.
    if (state.userProfile.token) onNextFrame(forgetAddress);
    const callbacks = waitingForEnd;
    waitingForEnd = [];
    for (const callback of callbacks) onNextFrame(callback);
  });
};

let waitingForEnd: readonly (() => void)[] = [];
let isEnding = false;
/** Only who asked to leave is asked back. */
let mayStay = false;

/** The question, when something still waits. Where it can't be fetched nobody is held up. */
const loadQuestion = async (dispatch: AppDispatch): Promise<ReactNode> => {
  const { hasWorkLeft } = await import('@/core/synchronisation/synchronisation');
  if (!dispatch(hasWorkLeft())) return undefined;
  const { UnsentWorkQuestion } = await import('./UnsentWorkQuestion');
  return createElement(UnsentWorkQuestion, { onLeave: () => dispatch(endSession()) });
};

/** What waits to be sent gets a last chance. The app is covered meanwhile: whoever takes the device next sees nothing. */
const leave = (): Thunk => (dispatch) => {
  if (isEnding) return;
  isEnding = true;
  if (getSession()) setSigningOut({});
  const finish = async (): Promise<void> => {
    const question = mayStay && getSession() ? await loadQuestion(dispatch).catch(noop) : undefined;
    isEnding = false;
    if (question && mayStay && getSession()) setSigningOut({ question });
    else dispatch(endSession());
  };
  dispatch(sendWhatWaits()).subscribe({ complete: finish, error: finish });
};

/** Ends the session, whatever waits: that stays in the journal. */
export const logout =
  (callback?: () => void): Thunk =>
  (dispatch) => {
    if (callback) waitingForEnd = [...waitingForEnd, callback];
    mayStay = false;
    dispatch(leave());
  };

/** For who presses "log out" themself: they hear of work that could not be sent, and may stay. */
export const signOut = (): Thunk => (dispatch) => {
  if (isEnding) return;
  mayStay = true;
  dispatch(leave());
};

/** Keeps the user's word on whether others use this device; without a value, the opposite of what holds now. */
export const toggleIsSharedDevice =
  (value?: boolean): Thunk =>
  (dispatch, getState) => {
    dispatch({ type: CHANGE_IS_SHARED_DEVICE, isSharedDevice: value ?? !isSharedDevice(getState()) });
  };
