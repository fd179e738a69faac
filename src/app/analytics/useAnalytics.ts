/*
 * Ties the analytics functions to the life of the component that uses the hook. Consent starts the
 * measuring and names the user, changes of the navigation state become page views, and leaving or
 * returning to the app stops or restarts the page timer.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { getCurrentOwnerMemberId } from '@/app/context/appContextSelectors';
import { getCurrentRouteName, navigationRef } from '@/app/navigation/navigationService';
import { useAppState } from '@/app/shell/useAppState';
import { hasUserGivenTrackingConsent } from '@/config/profile/profileSelectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  clearUserData,
  disable,
  init,
  initUser,
  logDataBeforeAppGoesToInactiveState,
  pageViewed,
  setTrackersAfterAppIsActive,
  setUserOwnerId,
} from './analytics';

/** Measures which screens are used, as long as somebody is signed in who consents to it. */
export const useAnalytics = (): void => {
  const dispatch = useAppDispatch();
  const hasConsented = useAppSelector(hasUserGivenTrackingConsent);
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const lastPage = useRef('');

  // Stands first, so that the sign-out is told before the next effect ends the measuring.
  useEffect(() => () => clearUserData(Date.now()), []);
  // The cleanup opts out both when the consent is withdrawn and when the component goes away.
  useEffect(() => {
    if (!hasConsented) return undefined;
    dispatch(init());
    dispatch(initUser());
    return disable;
  }, [hasConsented, dispatch]);
  useEffect(() => setUserOwnerId(ownerId), [ownerId]);

  const follow = useEffectEvent(() => {
    const page = getCurrentRouteName();
    // The navigation state also changes without a new page, for example with new parameters;
    // comparing names keeps one visit from being sent twice.
    if (!page || page === lastPage.current) return;
    pageViewed({ page, previousPage: lastPage.current || undefined, pageViewedAt: Date.now() });
    lastPage.current = page;
  });
  // Stands after the consent effect, so that on mount the measuring has started before the first
  // page is reported.
  useEffect(() => {
    follow();
    return navigationRef.addListener('state', () => follow());
  }, []);

  useAppState({
    onForeground: setTrackersAfterAppIsActive,
    onBackground: logDataBeforeAppGoesToInactiveState,
  });
};
