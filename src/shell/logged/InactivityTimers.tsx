import { useEffect, useEffectEvent } from 'react';
import { toggleIdentityCheckModal, toggleNeedLoginModal } from '@/core/context/appContextActions';
import { getLastTimeUserWasActive, isUserActive } from '@/core/context/appContextSelectors';
import {
  getNeedIdentityCheckDuration,
  getNeedLoginDuration,
  getUserInactivityDuration,
  isSharedDevice,
} from '@/core/context/configuration/devices';
import { getSession } from '@/core/session/session';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { useAppState } from '@/platform/appState/useAppState';
import { notePresence, readPresence } from '@/platform/lastPresence/lastPresence';

/** While the app asks who is there, nobody is. */
const isLocked = ({ appContextNatif }: AppState): boolean =>
  appContextNatif.showNeedLoginModal || appContextNatif.showIdentityCheckModal;

/** When the user was last there, in this page or in the one before it. */
const readLastTime = (): Thunk<number | null> => (_dispatch, getState) => {
  const session = getSession();
  return (session && readPresence(session.startedAt)) ?? getLastTimeUserWasActive(getState());
};

const noteThere = (): Thunk => (_dispatch, getState) => {
  const session = getSession();
  if (session && !isLocked(getState())) notePresence(session.startedAt);
};

const PRESENCE_INTERVAL = 30_000;

/** Keeps the time at which a shared device is left. It stands behind the timers, which read the time before. */
export const PresenceKeeper = (): null => {
  const dispatch = useAppDispatch();
  const isShared = useAppSelector(isSharedDevice);
  const isActive = useAppSelector(isUserActive);
  useAppState({ onBackground: () => isShared && dispatch(noteThere()) });
  // A browser that is ended by force says no word either.
  useEffect(() => {
    if (!isShared || !isActive) return undefined;
    const timer = setInterval(() => dispatch(noteThere()), PRESENCE_INTERVAL);
    return () => clearInterval(timer);
  }, [isShared, isActive, dispatch]);
  return null;
};

/** On a shared device, raises a modal once nobody has touched it for a while. */
const createInactivityTimer =
  (getDuration: (state: AppState) => number, raise: (show: boolean) => Thunk) => (): null => {
    const dispatch = useAppDispatch();
    const duration = useAppSelector(getDuration);
    const inactivityDuration = useAppSelector(getUserInactivityDuration);
    const isShared = useAppSelector(isSharedDevice);
    const isActive = useAppSelector(isUserActive);

    const check = useEffectEvent(() => {
      const lastTime = isShared && dispatch(readLastTime());
      if (lastTime && Date.now() - lastTime >= duration) dispatch(raise(true));
    });
    // biome-ignore lint/correctness/useExhaustiveDependencies: the configuration may come after the start.
    useEffect(() => check(), [isShared]);
    useAppState({ onForeground: () => check() });

    useEffect(() => {
      if (!isShared || isActive) return undefined;
      const timer = setTimeout(() => dispatch(raise(true)), duration - inactivityDuration);
      return () => clearTimeout(timer);
    }, [isShared, isActive, duration, inactivityDuration, dispatch]);

    return null;
  };

export const NeedLoginTimer = createInactivityTimer(getNeedLoginDuration, toggleNeedLoginModal);
export const IdentityCheckTimer = createInactivityTimer(
  getNeedIdentityCheckDuration,
  toggleIdentityCheckModal,
);
