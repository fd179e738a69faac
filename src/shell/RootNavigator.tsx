import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Dimensions } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { isUserLogged } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { fastUpdatePersistedData } from '@/core/store/persistence/storePersistence';
import { subscribeToAppState } from '@/platform/appState/appState';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { subscribeToLinks } from '@/platform/links/links';
import { setScreenCaptureAllowed } from '@/platform/screenCapture/screenCapture';
import { AuthStackNavigator } from '@/rooms/auth/AuthStackNavigator';
import { keepAddressInStep } from '../common/navigation/addressInStep';
import { lazyScreen } from '../common/navigation/lazyScreen';
import { getNavigationLinkingConfig } from '../common/navigation/linking';
import {
  getCurrentRouteName,
  goToUrl,
  navigate,
  navigationRef,
} from '../common/navigation/navigationService';
import { rememberProtectedAddress, takeRememberedAddress } from '../common/navigation/rememberedAddress';
import { DRAWER_INITIAL_ROUTE, NOT_LOGGED_STACK_ROUTES } from '../common/navigation/routes';
import { persistNavigationState, useInitialNavigationState } from '../common/navigation/savedNavigationState';
import { setMonitoringData } from '../core/activity/monitoring/monitoringScope';
import { changeAppState, recomputeDimensionsOnOrientationChange } from '../core/context/appContextActions';
import { getCurrentOwnerMemberId } from '../core/context/appContextSelectors';
import {
  areSnapshotsDisabled,
  getAppDomainUrl,
  getApplicationFlavour,
  getApplicationName,
  isPreviewEnvironment,
  isStandaloneEnvironment,
} from '../core/context/appParamsSelectors';

/** All of the signed-in app is a download of its own: the login screen does not wait for it. */
const DrawerLoggedNavigator = lazyScreen(() => import('./navigators/DrawerLoggedNavigator'));

const RESIZE_REST = 125;
const REMEMBERED_ADDRESS_DELAY = 500;

/** Follows what happens to the app from outside: window, links, front and background. */
const useDeviceEvents = (): void => {
  const dispatch = useAppDispatch();

  const followLink = useEffectEvent((url: string) => {
    import('@/rooms/auth/offerTokenLogin')
      .then(({ takeTokenLink }) => dispatch(takeTokenLink(url)).subscribe({ error: () => {} }))
      .catch(() => {});
  });
  const followAppState = useEffectEvent((state: string) => {
    dispatch(changeAppState(state));
    if (state !== 'active') fastUpdatePersistedData();
  });
  const followWindow = useEffectEvent(() => dispatch(recomputeDimensionsOnOrientationChange()));

  useEffect(() => {
    let rest: ReturnType<typeof setTimeout> | undefined;
    const window = Dimensions.addEventListener('change', () => {
      clearTimeout(rest);
      rest = setTimeout(() => followWindow(), RESIZE_REST);
    });
    const stopLinks = subscribeToLinks((url) => followLink(url));
    const stopAppState = subscribeToAppState((state) => followAppState(state));
    return () => {
      clearTimeout(rest);
      window.remove();
      stopLinks();
      stopAppState();
    };
  }, []);
};

/** Some organisations forbid pictures of the screen. */
const useScreenProtection = (): void => {
  const isProtected = useAppSelector(areSnapshotsDisabled);
  useEffect(() => {
    setScreenCaptureAllowed(!isProtected).catch(captureException);
  }, [isProtected]);
};

/** A visitor's wish survives the sign-in: the page that they opened comes after it. */
const useRememberedAddress = (isLogged: boolean): void => {
  const ownerId = useAppSelector(getCurrentOwnerMemberId) ?? '';
  // Before the container replaces the address by the login's.
  useState(() => !isLogged && rememberProtectedAddress(ownerId));

  const reopen = useEffectEvent(() => {
    const address = takeRememberedAddress(ownerId);
    return address ? setTimeout(goToUrl, REMEMBERED_ADDRESS_DELAY, address) : undefined;
  });
  useEffect(() => {
    if (!isLogged) return undefined;
    const timer = reopen();
    return () => clearTimeout(timer);
  }, [isLogged]);
};

/** The navigation container: the login while nobody is signed in, then the app. */
export const RootNavigator = () => {
  const isLogged = useAppSelector(isUserLogged);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const isStandalone = useAppSelector(isStandaloneEnvironment);
  const appFlavour = useAppSelector(getApplicationFlavour);
  const domainUrl = useAppSelector(getAppDomainUrl);
  const appName = useAppSelector(getApplicationName);
  const { baseline } = useAppSelector(getDesign);
  const dispatch = useAppDispatch();
  const { isReady, initialState } = useInitialNavigationState();
  useDeviceEvents();
  useScreenProtection();
  useRememberedAddress(isLogged);

  const followAddress = (): void => {
    dispatch(keepAddressInStep());
  };
  const [linking] = useState(() =>
    getNavigationLinkingConfig({ enabled: !isPreview && !isStandalone, appFlavour, domainUrl }),
  );

  if (!isReady) return null;
  return (
    <NavigationContainer
      ref={navigationRef}
      initialState={initialState}
      linking={linking}
      documentTitle={{ formatter: () => baseline || appName || '' }}
      onReady={followAddress}
      onStateChange={(state) => {
        setMonitoringData('currentRoute', getCurrentRouteName());
        persistNavigationState(state);
        followAddress();
      }}
      onUnhandledAction={() => navigate(isLogged ? DRAWER_INITIAL_ROUTE : NOT_LOGGED_STACK_ROUTES.Login)}
    >
      {isLogged ? <DrawerLoggedNavigator /> : <AuthStackNavigator />}
    </NavigationContainer>
  );
};
