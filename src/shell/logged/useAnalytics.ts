import { useEffect, useEffectEvent, useRef } from 'react';
import { getCurrentRouteName, navigationRef } from '@/common/navigation/navigationService';
import {
  clearUserData,
  disable,
  init,
  initUser,
  logDataBeforeAppGoesToInactiveState,
  pageViewed,
  setTrackersAfterAppIsActive,
  setUserOwnerId,
} from '@/core/activity/analytics';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getIsTrackingDisabled } from '@/core/context/configuration/devices';
import { hasUserGivenTrackingConsent } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { useAppState } from '@/platform/appState/useAppState';

/** The organisation's word comes with its configuration: after a first sign-in nothing is measured before it is there. */
const isMeasuringAllowed = (state: AppState): boolean =>
  hasUserGivenTrackingConsent(state) &&
  !state.memberDesign.allDesigns.isEmpty() &&
  !getIsTrackingDisabled(state);

/** Measures which screens are used, as long as somebody is signed in who consents to it. */
export const useAnalytics = (): void => {
  const dispatch = useAppDispatch();
  const isAllowed = useAppSelector(isMeasuringAllowed);
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const lastPage = useRef('');

  // Stands first, so that the sign-out is told before the next effect ends the measuring.
  useEffect(() => () => clearUserData(Date.now()), []);
  useEffect(() => {
    if (!isAllowed) return undefined;
    dispatch(init());
    dispatch(initUser());
    return disable;
  }, [isAllowed, dispatch]);
  useEffect(() => setUserOwnerId(ownerId), [ownerId]);

  const follow = useEffectEvent(() => {
    const page = getCurrentRouteName();
    if (!page || page === lastPage.current) return;
    pageViewed({ page, previousPage: lastPage.current || undefined, pageViewedAt: Date.now() });
    lastPage.current = page;
  });
  useEffect(() => {
    follow();
    return navigationRef.addListener('state', () => follow());
  }, []);

  useAppState({
    onForeground: setTrackersAfterAppIsActive,
    onBackground: logDataBeforeAppGoesToInactiveState,
  });
};
