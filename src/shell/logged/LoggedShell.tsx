import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { BackHandler, StatusBar, StyleSheet, View } from 'react-native';
import type { Subscription } from 'rxjs';
import { InAppLinkViewer } from '@/common/links/InAppLinkViewer';
import { lazyExtra, lazyScreen } from '@/common/navigation/lazyScreen';
import { goBack, goToUrl } from '@/common/navigation/navigationService';
import { takeRememberedAddress } from '@/common/navigation/rememberedAddress';
import { ScreenLoading } from '@/common/navigation/ScreenLoading';
import { GlobalLoadingBar } from '@/common/page/GlobalLoadingBar';
import { MessagePage } from '@/common/page/MessagePage';
import { setMonitoringLoggedScope } from '@/core/activity/monitoring/monitoringScope';
import { useActivityMonitoring } from '@/core/activity/useActivityMonitoring';
import { getCurrentOwnerMemberId, getForceRefreshKey } from '@/core/context/appContextSelectors';
import { getCurrentGate } from '@/core/context/gates/gateSelector';
import { useClock } from '@/core/context/useClock';
import { areLessonsAwaited } from '@/core/model/learner/loading';
import { startDownloadProcess } from '@/core/offline/downloads';
import { PULL_INITIAL_LESSON_FROM_DB } from '@/core/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { readLateSlices } from '@/core/store/persistence/lateSlices';
import { resetSynchronisation, stopSynchronisation } from '@/core/synchronisation/synchronisation';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { NotificationSystemHost } from '@/rooms/social/notifications/NotificationSystemHost';
import { PushNotificationManager } from '@/rooms/social/notifications/PushNotificationManager';
import { MediaLoader } from '@/shell/logged/MediaLoader';
import { useAnalytics } from '@/shell/logged/useAnalytics';
import { preloadUrgentModals } from '@/shell/modals/globalModals';
import { AppMemberSelectionGate } from '@/shell/modals/organisation/AppMemberSelectionGate';
import { preloadMainRoad } from '@/shell/navigators/mainStackScreens';
import { isAppOffered } from '@/shell/prompts/offeredApp';
import { IdentityCheckTimer, NeedLoginTimer, PresenceKeeper } from './InactivityTimers';
import { fetchOrganisations, keepFresh, refreshEverything, refreshInNewLanguage } from './refreshEverything';

/** Who chose it in the settings has begun to fetch by then. */
const LANGUAGE_SETTLING = 500;

// Hardly anybody meets these: they come when they are needed.
const ProfileOnboarding = lazyScreen(() => import('@/rooms/profile/onboarding/ProfileOnboarding'));
const UserPendingAcceptation = lazyScreen(() => import('@/rooms/profile/onboarding/UserPendingAcceptation'));
const NoGroupAccess = lazyScreen(() => import('@/shell/gates/NoGroupAccess'));
const AppPrompts = lazyExtra(() => import('@/shell/prompts/AppPrompts'));

const LONGEST_FETCH = 5000;
/** Without its lessons home isn't there yet. */
const LONGEST_FETCH_OF_LESSONS = 20_000;

const fetchAhead = (): void => {
  preloadMainRoad();
  preloadUrgentModals();
};

/** The next screens come once home is there: fetched before, they would hold up what is to be drawn. */
const useMainRoadAhead = (): void => {
  const isFetching = useAppSelector(({ appContextNatif }) => appContextNatif['global-loading']);
  const areLessonsComing = useAppSelector(areLessonsAwaited);
  useEffect(() => {
    if (!isFetching) return afterInteractions(fetchAhead);
    const timer = setTimeout(fetchAhead, areLessonsComing ? LONGEST_FETCH_OF_LESSONS : LONGEST_FETCH);
    return () => clearTimeout(timer);
  }, [isFetching, areLessonsComing]);
};

/** What runs as long as somebody is signed in: sending what waits, and fetching what is new. */
const useSessionWork = (): void => {
  const dispatch = useAppDispatch();
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);

  useClock();
  useEffect(() => setMonitoringLoggedScope(userId, ownerId), [userId, ownerId]);

  useEffect(() => {
    // The back button never closes the app.
    const back = BackHandler.addEventListener('hardwareBackPress', () => {
      goBack();
      return true;
    });
    let downloads: Subscription | undefined;
    dispatch({ type: PULL_INITIAL_LESSON_FROM_DB });
    const cancelStart = afterInteractions(() => {
      readLateSlices();
      dispatch(resetSynchronisation());
      downloads = dispatch(startDownloadProcess()).subscribe({ error: captureException });
    });
    return () => {
      back.remove();
      cancelStart();
      downloads?.unsubscribe();
      dispatch(stopSynchronisation());
    };
  }, [dispatch]);

  // At the start, and whenever the user moves to another organisation. Before the first frame of it, which would else
  // say that there is nothing to see.
  const refresh = useEffectEvent(() => dispatch(ownerId ? refreshEverything() : fetchOrganisations()));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the organisation is what triggers it.
  useLayoutEffect(() => refresh(), [ownerId]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was asked for in another organisation is never answered.
  useEffect(() => dispatch(keepFresh()), [dispatch, ownerId]);

  const refreshKey = useAppSelector(getForceRefreshKey);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of language brings another key.
  useEffect(() => {
    const timer = setTimeout(() => dispatch(refreshInNewLanguage()), LANGUAGE_SETTLING);
    return () => clearTimeout(timer);
  }, [dispatch, refreshKey]);
};

/** The first request leaves with the first frame: until it had time to, a missing answer means nothing. */
const SHORTEST_WAIT = 500;

const Waiting = () => {
  const dispatch = useAppDispatch();
  const isFetching = useAppSelector(
    ({ appContextNatif, appContext }) => appContextNatif['global-loading'] || appContext.fetchConfigLoading,
  );
  const [mayHaveFailed, setMayHaveFailed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setMayHaveFailed, SHORTEST_WAIT, true);
    return () => clearTimeout(timer);
  }, []);
  const t = useTranslate();
  if (isFetching || !mayHaveFailed) return <ScreenLoading />;
  return <MessagePage text={t('global-user:noNetwork')} onRetry={() => dispatch(refreshEverything())} />;
};

/** Decided once: a prompt never comes up in the middle of something. */
const OfferedApp = () => {
  const isOffered = useAppSelector(isAppOffered);
  const [isShown] = useState(isOffered);
  return isShown && <AppPrompts />;
};

const REMEMBERED_ADDRESS_DELAY = 500;

/**
 * A visitor's wish survives the sign-in: the page that they opened comes after it. Not before the gates stay open: they
 * close again while the organisation's data come, and a screen behind them is forgotten.
 */
const useRememberedAddress = (hasEntered: boolean): void => {
  const dispatch = useAppDispatch();
  const reopen = useEffectEvent(() => {
    const address = dispatch(takeRememberedAddress());
    if (address) dispatch(goToUrl(address));
  });
  useEffect(() => {
    if (!hasEntered) return undefined;
    const timer = setTimeout(() => reopen(), REMEMBERED_ADDRESS_DELAY);
    return () => clearTimeout(timer);
  }, [hasEntered]);
};

const GatedContent = ({ children }: { readonly children: ReactNode }) => {
  const gate = useAppSelector(getCurrentGate);
  useRememberedAddress(gate === 'app');
  const followedLink = useAppSelector(({ appContextNatif }) => appContextNatif.followLink);

  if (gate === 'spinner') return <Waiting />;
  if (gate === 'onboarding') return <ProfileOnboarding />;
  if (gate === 'pending') return <UserPendingAcceptation />;
  if (gate === 'no-access') return <NoGroupAccess />;
  return (
    <>
      <NeedLoginTimer />
      <IdentityCheckTimer />
      <PresenceKeeper />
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
  useSessionWork();
  useMainRoadAhead();
  useActivityMonitoring();
  useAnalytics();
  return (
    <AppMemberSelectionGate>
      <StatusBar barStyle="dark-content" />
      <View style={styles.page}>
        <GatedContent>{children}</GatedContent>
        <GlobalLoadingBar />
      </View>
    </AppMemberSelectionGate>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
