/*
 * Runs the work of a session and picks what a signed-in user sees. The hooks of the shell start
 * synchronisation, downloads and regular refreshes on mount and stop them on unmount, whatever is
 * on screen. Inside, one gate value from the store chooses between a waiting page, three blocking
 * pages and the app itself. The inactivity timers, link viewer, notifications, media loader and
 * prompts are mounted only together with the app.
 */
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { ActivityIndicator, BackHandler, StatusBar, StyleSheet, View } from 'react-native';
import type { Subscription } from 'rxjs';
import { useActivityMonitoring } from '@/app/activity/useActivityMonitoring';
import { useAnalytics } from '@/app/analytics/useAnalytics';
import { getCurrentOwnerMemberId } from '@/app/context/appContextSelectors';
import { MessagePage } from '@/app/gates/MessagePage';
import { InAppLinkViewer } from '@/app/links/InAppLinkViewer';
import { setMonitoringLoggedScope } from '@/app/monitoring/monitoringScope';
import { lazyScreen } from '@/app/navigation/lazyScreen';
import { goBack } from '@/app/navigation/navigationService';
import { preloadMainRoad } from '@/app/navigators/mainStackScreens';
import { startDownloadProcess } from '@/app/offline/downloads';
import { MediaLoader } from '@/app/offline/MediaLoader';
import { GlobalLoadingBar } from '@/app/page/GlobalLoadingBar';
import { isAppOffered } from '@/app/prompts/offeredApp';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { AppMemberSelectionGate } from '@/modals/organisation/AppMemberSelectionGate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { NotificationSystemHost } from '@/social/notifications/NotificationSystemHost';
import { PushNotificationManager } from '@/social/notifications/PushNotificationManager';
import { PULL_INITIAL_LESSON_FROM_DB } from '@/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetSynchronisation, stopSynchronisation } from '../synchronisation/synchronisation';
import { getCurrentGate } from './gateSelector';
import { IdentityCheckTimer, NeedLoginTimer } from './InactivityTimers';
import { fetchOrganisations, refreshEverything, refreshWhenOld } from './refreshEverything';

/**
 * In milliseconds: one minute between two dispatches of `refreshWhenOld`.
 */
const CHECK_INTERVAL = 60_000;

// Hardly anybody meets these: they come when they are needed.
const ProfileOnboarding = lazyScreen(() => import('@/profile/onboarding/ProfileOnboarding'));
const UserPendingAcceptation = lazyScreen(() => import('@/profile/onboarding/UserPendingAcceptation'));
const NoGroupAccess = lazyScreen(() => import('@/app/gates/NoGroupAccess'));
const AppPrompts = lazyScreen(
  () => import('@/app/prompts/AppPrompts'),
  () => null,
);

/** What runs as long as somebody is signed in: sending what waits, and fetching what is new. */
const useSessionWork = (): void => {
  const dispatch = useAppDispatch();
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);

  useEffect(() => setMonitoringLoggedScope(userId, ownerId), [userId, ownerId]);

  useEffect(() => {
    // The back button never closes the app.
    const back = BackHandler.addEventListener('hardwareBackPress', () => {
      goBack();
      // `true` marks the press as handled. Otherwise React Native would go on to its default,
      // which is to leave the app.
      return true;
    });
    // Stays undefined until the deferred start below has run. If the session ends sooner, the
    // cleanup cancels that start and finds nothing to unsubscribe.
    let downloads: Subscription | undefined;
    // The lesson is asked for at once, while synchronisation, preloading and downloads wait until
    // the running interactions are over.
    dispatch({ type: PULL_INITIAL_LESSON_FROM_DB });
    const cancelStart = afterInteractions(() => {
      dispatch(resetSynchronisation());
      preloadMainRoad();
      // An error without a handler would be thrown as uncaught by RxJS, so it goes to the crash
      // reports. In a browser the thunk answers with `EMPTY`, and the subscription completes at
      // once.
      downloads = dispatch(startDownloadProcess()).subscribe({ error: captureException });
    });
    const check = setInterval(() => dispatch(refreshWhenOld()), CHECK_INTERVAL);
    // Undoes each thing that the effect started. The deferred start is cancelled before
    // synchronisation is stopped, so it cannot set it going again after the session.
    return () => {
      back.remove();
      cancelStart();
      clearInterval(check);
      downloads?.unsubscribe();
      dispatch(stopSynchronisation());
    };
  }, [dispatch]);

  // At the start, and whenever the user moves to another organisation. Before the first frame of it, which would else
  // say that there is nothing to see.
  const refresh = useEffectEvent(() => dispatch(ownerId ? refreshEverything() : fetchOrganisations()));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the organisation is what triggers it.
  useLayoutEffect(() => refresh(), [ownerId]);
};

const Waiting = () => {
  const mainColor = useAppSelector(getMainColor);
  const dispatch = useAppDispatch();
  // Either flag is enough: the first covers loading in general, the second the fetching of the
  // configuration.
  const isFetching = useAppSelector(
    ({ appContextNatif, appContext }) => appContextNatif['global-loading'] || appContext.fetchConfigLoading,
  );
  const t = useTranslate();
  // The gate can ask for waiting while nothing is under way, for instance after a failed fetch. A
  // spinner would then turn for ever, so the user gets a message and a way to try again.
  if (!isFetching)
    return <MessagePage text={t('global-user:noNetwork')} onRetry={() => dispatch(refreshEverything())} />;
  return (
    <View style={styles.centre}>
      <ActivityIndicator size="large" color={mainColor} />
    </View>
  );
};

/** Decided once: a prompt never comes up in the middle of something. */
const OfferedApp = () => {
  const isOffered = useAppSelector(isAppOffered);
  // `useState` takes its argument on the first render only. If the app is not offered at mount and
  // the selector turns true later, nothing shows until this component is mounted anew.
  const [isShown] = useState(isOffered);
  return isShown && <AppPrompts />;
};

const GatedContent = ({ children }: { readonly children: ReactNode }) => {
  const gate = useAppSelector(getCurrentGate);
  const followedLink = useAppSelector(({ appContextNatif }) => appContextNatif.followLink);

  // Each early return leaves `children` out, so a gate that closes during use unmounts the app's
  // screens, and their local state goes with them.
  if (gate === 'spinner') return <Waiting />;
  if (gate === 'onboarding') return <ProfileOnboarding />;
  if (gate === 'pending') return <UserPendingAcceptation />;
  if (gate === 'no-access') return <NoGroupAccess />;
  // The link is also the key of its viewer: a different link mounts a fresh viewer instead of
  // reusing the state of the last one.
  return (
    <>
      <NeedLoginTimer />
      <IdentityCheckTimer />
      {children}
      {followedLink && <InAppLinkViewer key={followedLink} link={followedLink} />}
      <NotificationSystemHost />
      <PushNotificationManager />
      <MediaLoader />
      <OfferedApp />
    </>
  );
};

/** Wraps everything that a signed-in user sees, and decides what they may see yet. */
export const LoggedShell = ({ children }: { readonly children: ReactNode }) => {
  // These hooks stand outside the gate on purpose: the fetches that fill the state behind the gate
  // have to run while it is still closed.
  useSessionWork();
  useActivityMonitoring();
  useAnalytics();
  return (
    <AppMemberSelectionGate>
      <StatusBar translucent barStyle="dark-content" backgroundColor="white" />
      <View style={styles.page}>
        <GatedContent>{children}</GatedContent>
        <GlobalLoadingBar />
      </View>
    </AppMemberSelectionGate>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
});
