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
import { hasUserGivenTrackingConsent } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useAppState } from '@/platform/appState/useAppState';

/** Measures which screens are used, as long as somebody is signed in who consents to it. */
export const useAnalytics = (): void => {
  const dispatch = useAppDispatch();
  const hasConsented = useAppSelector(hasUserGivenTrackingConsent);
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const lastPage = useRef('');

  // Stands first, so that the sign-out is told before the next effect ends the measuring.
  useEffect(() => () => clearUserData(Date.now()), []);
  useEffect(() => {
    if (!hasConsented) return undefined;
    dispatch(init());
    dispatch(initUser());
    return disable;
  }, [hasConsented, dispatch]);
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
