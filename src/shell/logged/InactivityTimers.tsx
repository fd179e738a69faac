import { useEffect, useEffectEvent } from 'react';
import { toggleIdentityCheckModal, toggleNeedLoginModal } from '@/core/context/appContextActions';
import { getLastTimeUserWasActive, isUserActive } from '@/core/context/appContextSelectors';
import {
  getNeedIdentityCheckDuration,
  getNeedLoginDuration,
  getUserInactivityDuration,
  isSharedDevice,
} from '@/core/context/configuration/devices';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { useAppState } from '@/platform/appState/useAppState';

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
      if (isShared && lastActive && Date.now() - lastActive >= duration) dispatch(raise(true));
    });
    useEffect(() => check(), []);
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
