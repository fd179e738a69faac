/*
 * Holds the navigation container and ties it to the store and the device. The signed-in flag
 * decides which navigator is mounted, and a change of it is caught during render, before the
 * container can touch the address. Nothing is mounted until the saved navigation state is ready.
 * From then on each state change is persisted and followed by the same steps as the first ready
 * event: presses rest, then address and title are brought into step. Window, link and app state
 * events come through listeners set up once per mount.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Dimensions } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { isUserLogged } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { fastUpdatePersistedData } from '@/core/store/persistence/storePersistence';
import { leaveOpenLayers } from '@/design-system/accessibility/openLayers';
import { Look } from '@/design-system/tokens/look';
import { subscribeToAppState } from '@/platform/appState/appState';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { handleRoleKeys } from '@/platform/keyboard/roleKeys';
import { getInitialLink, subscribeToLinks } from '@/platform/links/links';
import { getPageAddress } from '@/platform/pageAddress/pageAddress';
import { setScreenCaptureAllowed } from '@/platform/screenCapture/screenCapture';
import { restPresses } from '@/platform/userInput/pressRest';
import { AuthStackNavigator } from '@/rooms/auth/AuthStackNavigator';
import { getPageOfLink } from '@/rooms/auth/tokenLinks';
import { keepAddressInStep, keepAddressInStepOnTheWayBack } from '../common/navigation/addressInStep';
import { getLaunchHome, standOnLaunchHome } from '../common/navigation/launchHome';
import { getNavigationLinkingConfig, getStateOfPath } from '../common/navigation/linking';
import { getCurrentRouteName, navigate, navigationRef } from '../common/navigation/navigationService';
import { getLastStateRoute, type NavigationStateLike } from '../common/navigation/navigationState';
import {
  preferOpenedPage,
  rememberAddress,
  rememberProtectedAddress,
} from '../common/navigation/rememberedAddress';
import { NOT_LOGGED_STACK_ROUTES } from '../common/navigation/routes';
import { persistNavigationState, useInitialNavigationState } from '../common/navigation/savedNavigationState';
import { screenConfig } from '../common/navigation/screenConfig';
import { setMonitoringData } from '../core/activity/monitoring/monitoringScope';
import { changeAppState, recomputeDimensionsOnOrientationChange } from '../core/context/appContextActions';
import { getApplicationDisplayName } from '../core/context/appInfoSelectors';
import {
  areSnapshotsDisabled,
  getAppDomainUrl,
  getApplicationFlavour,
  getIntegrationType,
  isPreviewEnvironment,
  isStandaloneEnvironment,
} from '../core/context/appParamsSelectors';
import { LoggedNavigator, useLoggedNavigatorAhead } from './navigators/LoggedNavigator';
import { followScreenTitle, nameApp } from './navigators/screenTitle';

/**
 * Milliseconds that must pass without another size change before the window is measured again:
 * changes at 0, 50 and 100 lead to a single measurement at 225.
 */
const RESIZE_REST = 125;

/** Follows what happens to the app from outside: window, links, front and background. */
const useDeviceEvents = (): void => {
  const dispatch = useAppDispatch();

  const isLogged = useAppSelector(isUserLogged);
  // As an effect event this sees the login flag of the latest render, so the listener can be set
  // once and still notice a later sign-in or sign-out.
  const followLink = useEffectEvent((url: string) => {
    leaveOpenLayers();
    // Noted before the sign-in code is even loaded, so the page is already remembered when that
    // sign-in succeeds. A signed-in user's link is passed on below without being remembered.
    if (!isLogged) dispatch(rememberAddress(getPageOfLink(url)));
    import('@/rooms/auth/offerTokenLogin')
      .then(({ tentativelyLogUserFromUrl }) =>
        dispatch(tentativelyLogUserFromUrl(url)).subscribe({ error: () => {} }),
      )
      .catch(() => {});
  });
  const followAppState = useEffectEvent((state: string) => {
    dispatch(changeAppState(state));
    // The system may end an app in the background without a further word, so every state but
    // 'active' saves at once.
    if (state !== 'active') fastUpdatePersistedData();
  });
  const followWindow = useEffectEvent(() => dispatch(recomputeDimensionsOnOrientationChange()));

  const rememberOpeningLink = useEffectEvent(async () => {
    // For a signed-in user the opening link is not even read, and a null leaves the remembered
    // address as it is.
    const url = isLogged ? null : await getInitialLink();
    if (url) dispatch(rememberAddress(getPageOfLink(url)));
  });

  useEffect(() => {
    // The window may have turned since its size was first read.
    followWindow();
    rememberOpeningLink().catch(captureException);
    let rest: ReturnType<typeof setTimeout> | undefined;
    const window = Dimensions.addEventListener('change', () => {
      clearTimeout(rest);
      rest = setTimeout(() => followWindow(), RESIZE_REST);
    });
    const stopLinks = subscribeToLinks((url) => followLink(url));
    const stopAppState = subscribeToAppState((state) => followAppState(state));
    return () => {
      // A measurement still waiting must go too, or it would run after the unmount.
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
    // Runs at the start as well, and allows pictures again once the setting is lifted.
    setScreenCaptureAllowed(!isProtected).catch(captureException);
  }, [isProtected]);
};

/** Whatever screen comes takes no press for a moment: the second one of a double press was meant for the one before. */
const useRestAtNewScreen = (): (() => void) => {
  const screen = useRef<string>(undefined);
  return () => {
    // Compares route keys, not names: new parameters on the same screen keep the key and block no
    // press, while a second page of the same kind has a key of its own and does.
    const key = getLastStateRoute(navigationRef.getRootState() as NavigationStateLike)?.key;
    if (key !== screen.current) restPresses();
    screen.current = key;
  };
};

/** What shows for a moment behind a screen that slides in. */
const THEME = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: Look.color.surface } };

/** The navigation container: the login while nobody is signed in, then the app. */
export const RootNavigator = () => {
  const isLogged = useAppSelector(isUserLogged);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const isStandalone = useAppSelector(isStandaloneEnvironment);
  const appFlavour = useAppSelector(getApplicationFlavour);
  const domainUrl = useAppSelector(getAppDomainUrl);
  const appName = useAppSelector(getApplicationDisplayName);
  const { baseline } = useAppSelector(getDesign);
  const home = useAppSelector(getLaunchHome);
  const dispatch = useAppDispatch();
  const { isReady, initialState } = useInitialNavigationState();
  useDeviceEvents();
  useScreenProtection();
  useEffect(handleRoleKeys, []);
  useLoggedNavigatorAhead();
  const integrationType = useAppSelector(getIntegrationType);
  useEffect(() => dispatch(keepAddressInStepOnTheWayBack()), [dispatch]);
  useEffect(() => setMonitoringData('integrationType', integrationType), [integrationType]);
  useEffect(() => nameApp(baseline || appName || ''), [baseline, appName]);
  // Undefined until the first render, which tells a start from a later sign-in. Starting signed in
  // goes from undefined to true and prefers the opened page; signing in later goes from false to
  // true and does neither; signing out goes from true to false and remembers the address.
  const [wasLogged, setWasLogged] = useState<boolean>();
  if (wasLogged !== isLogged) {
    setWasLogged(isLogged);
    // At the start, and when a session ends by itself: before the container replaces the address by the login's.
    if (!isLogged) dispatch(rememberProtectedAddress());
    else if (wasLogged === undefined) preferOpenedPage();
  }

  const openHome = (): void => {
    // It came with the signed-in app: the sign-in does not wait for it.
    import('../common/navigation/navigationThunks')
      .then(({ goToDefaultHomeRoute }) => dispatch(goToDefaultHomeRoute()))
      .catch(captureException);
  };
  const restAtNewScreen = useRestAtNewScreen();
  const followScreen = (): void => {
    restAtNewScreen();
    dispatch(keepAddressInStep());
    followScreenTitle();
  };
  // Built in the first render and kept: a later change of home, flavour or domain does not reach
  // the container. A preview or a standalone launch gets it disabled.
  const [linking] = useState(() =>
    getNavigationLinkingConfig({ enabled: !isPreview && !isStandalone, home, appFlavour, domainUrl }),
  );

  // A preview does not follow its address, but begins with what it shows.
  const [previewState] = useState(() =>
    isPreview ? standOnLaunchHome(getStateOfPath(getPageAddress(), screenConfig), home) : undefined,
  );

  // Has to stay below all the hooks, whose order must not change between renders. The wait is
  // needed because the container takes its initial state just once, when it mounts.
  if (!isReady) return null;
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={THEME}
      initialState={previewState ?? initialState}
      linking={linking}
      documentTitle={{ enabled: false }}
      onReady={followScreen}
      onStateChange={(state) => {
        setMonitoringData('currentRoute', getCurrentRouteName());
        persistNavigationState(state);
        followScreen();
      }}
      onUnhandledAction={({ type }) => {
        // A screen noted what it shows in the moment in which it was left: nobody asked to go anywhere.
        if (type === 'SET_PARAMS') return;
        // No mounted navigator knew the action, so the user is brought to a page that exists for
        // them instead of staying put.
        if (isLogged) openHome();
        else navigate(NOT_LOGGED_STACK_ROUTES.Login);
      }}
    >
      {isLogged ? <LoggedNavigator /> : <AuthStackNavigator />}
    </NavigationContainer>
  );
};
