/*
 * Raises a login modal or an identity-check modal on shared devices after a configured idle time.
 * One factory builds both components, which draw nothing and differ only in the duration they read
 * and the modal they raise. Each catches the moment in two ways: a timer that starts when the user
 * turns inactive, and a comparison of clock times at mount and on return to the foreground.
 */
import { useEffect, useEffectEvent } from 'react';
import { toggleIdentityCheckModal, toggleNeedLoginModal } from '@/app/context/appContextActions';
import { getLastTimeUserWasActive, isUserActive } from '@/app/context/appContextSelectors';
import {
  getNeedIdentityCheckDuration,
  getNeedLoginDuration,
  getUserInactivityDuration,
  isSharedDevice,
} from '@/config/devices';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { AppState } from '@/store/state/AppState';
import type { Thunk } from '@/store/types';
import { useAppState } from './useAppState';

/** On a shared device, raises a modal once nobody has touched it for a while. */
const createInactivityTimer =
  (getDuration: (state: AppState) => number, raise: (show: boolean) => Thunk) => (): null => {
    const dispatch = useAppDispatch();
    const duration = useAppSelector(getDuration);
    const inactivityDuration = useAppSelector(getUserInactivityDuration);
    const isShared = useAppSelector(isSharedDevice);
    const isActive = useAppSelector(isUserActive);
    const lastActive = useAppSelector(getLastTimeUserWasActive);

    const check = useEffectEvent(() => {
      // Without a recorded last activity there is nothing to measure from, and nothing is raised.
      if (isShared && lastActive && Date.now() - lastActive >= duration) dispatch(raise(true));
    });
    useEffect(() => check(), []);
    useAppState({ onForeground: () => check() });

    useEffect(() => {
      if (!isShared || isActive) return undefined;
      // The user counts as inactive only after some idle time, which is taken off here: with a
      // duration of 10 minutes and an inactivity of 2, the timer runs for 8.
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
