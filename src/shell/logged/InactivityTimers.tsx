import { useEffect, useEffectEvent } from 'react';
import { toggleIdentityCheckModal, toggleNeedLoginModal } from '@/core/context/appContextActions';
import { getLastTimeUserWasActive, isUserActive, isUsingMedia } from '@/core/context/appContextSelectors';
import {
  getNeedIdentityCheckDuration,
  getNeedLoginDuration,
  getUserInactivityDuration,
  isSharedDevice,
} from '@/core/context/configuration/devices';
import type { Ms } from '@/core/model/records/common';
import { getSession } from '@/core/session/session';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { useAppState } from '@/platform/appState/useAppState';
import { noteLock, notePresence, readPresence } from '@/platform/lastPresence/lastPresence';
import type { Presence } from '@/platform/lastPresence/types';
import { subscribeToUserInput } from '@/platform/userInput/userInput';

interface Lock {
  readonly getDuration: (state: AppState) => Ms;
  readonly toggle: (show: boolean) => Thunk;
}

const NEED_LOGIN: Lock = { getDuration: getNeedLoginDuration, toggle: toggleNeedLoginModal };
const IDENTITY_CHECK: Lock = { getDuration: getNeedIdentityCheckDuration, toggle: toggleIdentityCheckModal };

/** While the app asks who is there, nobody is. */
const isLocked = ({ appContextNatif }: AppState): boolean =>
  appContextNatif.showNeedLoginModal || appContextNatif.showIdentityCheckModal;

/** What all pages of the browser know; nothing on phones, and where the browser keeps nothing. */
const readSharedPresence = (): Presence | undefined => {
  const session = getSession();
  return session ? readPresence(session.startedAt) : undefined;
};

const raise =
  ({ toggle }: Lock): Thunk =>
  (dispatch) => {
    dispatch(toggle(true));
    const session = getSession();
    if (session) noteLock(session.startedAt);
  };

/** Looks anew: a page may start, or come back, long after the user has left, or with a lock that they have outlived. */
const lockOrRelease =
  (lock: Lock): Thunk =>
  (dispatch, getState) => {
    const presence = readSharedPresence();
    const lastTime = presence?.time ?? getLastTimeUserWasActive(getState());
    if (lastTime && Date.now() - lastTime >= lock.getDuration(getState())) dispatch(raise(lock));
    else if (presence && !presence.isLocked && isLocked(getState())) dispatch(lock.toggle(false));
  };

/** Notes for all pages that the user is there. */
export const noteThere = (): Thunk => (_dispatch, getState) => {
  const session = getSession();
  if (session && !isLocked(getState())) notePresence(session.startedAt);
};

/**
 * Whoever comes after so long is perhaps somebody else: a computer that slept has counted no time, and a page behind the
 * others counts late. Whoever only reads is there for `patience`.
 */
const noteComing =
  (patience: Ms = 0): Thunk =>
  (dispatch, getState) => {
    const { time = Date.now() } = readSharedPresence() ?? {};
    for (const lock of [NEED_LOGIN, IDENTITY_CHECK])
      if (Date.now() - time >= Math.max(lock.getDuration(getState()), patience)) dispatch(raise(lock));
    dispatch(noteThere());
  };

/** Who reads until they leave was there until then. A screen that goes dark by itself says nothing of anybody. */
const noteLeaving = (): Thunk => (dispatch, getState) => {
  const { time = Date.now() } = readSharedPresence() ?? {};
  if (Date.now() - time < getUserInactivityDuration(getState())) dispatch(noteThere());
};

const SHORTEST_PAUSE = 1000;
/** Nobody who watches a film touches anything. */
const MEDIA_INTERVAL = 10_000;

/** Keeps the time at which somebody was last at a shared device. It stands behind the timers, which read the time before. */
export const PresenceKeeper = (): null => {
  const dispatch = useAppDispatch();
  const isShared = useAppSelector(isSharedDevice);
  const isActive = useAppSelector(isUserActive);
  const isPlaying = useAppSelector(isUsingMedia);
  const patience = useAppSelector(getUserInactivityDuration);
  const isThere = isShared && isActive;
  useAppState({ onBackground: () => isShared && dispatch(noteLeaving()) });
  useEffect(() => {
    if (isThere) dispatch(noteComing());
  }, [isThere, dispatch]);
  useEffect(() => {
    if (!isThere) return undefined;
    let notedAt = 0;
    return subscribeToUserInput(() => {
      if (Math.abs(Date.now() - notedAt) < SHORTEST_PAUSE) return;
      notedAt = Date.now();
      dispatch(noteComing(patience));
    });
  }, [isThere, patience, dispatch]);
  useEffect(() => {
    if (!isThere || !isPlaying) return undefined;
    const timer = setInterval(() => dispatch(noteComing(patience)), MEDIA_INTERVAL);
    return () => clearInterval(timer);
  }, [isThere, isPlaying, patience, dispatch]);
  return null;
};

/** On a shared device, raises a modal once nobody has touched it for a while, in any page of the browser. */
const createInactivityTimer = (lock: Lock) => (): null => {
  const dispatch = useAppDispatch();
  const duration = useAppSelector(lock.getDuration);
  const inactivityDuration = useAppSelector(getUserInactivityDuration);
  const isShared = useAppSelector(isSharedDevice);
  const isActive = useAppSelector(isUserActive);

  const check = useEffectEvent(() => {
    if (isShared) dispatch(lockOrRelease(lock));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the configuration may come after the start.
  useEffect(() => check(), [isShared]);
  useAppState({ onForeground: () => check() });

  useEffect(() => {
    if (!isShared || isActive) return undefined;
    const longest = Math.max(duration, inactivityDuration);
    let timer: ReturnType<typeof setTimeout>;
    const finish = (): void => {
      const { time = 0 } = readSharedPresence() ?? {};
      const rest = time + longest - Date.now();
      // More than all of it is left where the clock was put back.
      if (rest > 0 && rest <= longest) timer = setTimeout(finish, rest);
      else dispatch(raise(lock));
    };
    timer = setTimeout(finish, duration - inactivityDuration);
    return () => clearTimeout(timer);
  }, [isShared, isActive, duration, inactivityDuration, dispatch]);

  return null;
};

export const NeedLoginTimer = createInactivityTimer(NEED_LOGIN);
export const IdentityCheckTimer = createInactivityTimer(IDENTITY_CHECK);
