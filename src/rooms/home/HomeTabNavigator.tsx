/*
 * Decides what the learner sees first: the introduction track, a loading screen or the three home
 * tabs. The tabs have no bar of their own; a wrapper around the navigator reads its state, draws
 * the header that switches tabs and picks the sidebar that belongs to the current one. Apart from
 * the content tab, screens and sidebars are loaded lazily, and the catalogue is preloaded once the
 * first screen has settled. A failure boundary encloses all of it.
 */
import type { NavigationHelpers, NavigationState, ParamListBase } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailureBoundary } from '@/common/navigation/FailureBoundary';
import { type LazyScreen, lazyExtra, lazyScreen } from '@/common/navigation/lazyScreen';
import { createCustomTopTabNavigator } from '@/common/navigation/navigators/createCustomTopTabNavigator';
import { HOME_TABS_ROUTES } from '@/common/navigation/routes';
import { ScreenLoading } from '@/common/navigation/ScreenLoading';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getHomePageDefaultTab } from '@/core/context/configuration/homeConfig';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { useNewFeedActions } from '@/rooms/social/feed/useNewFeedActions';
import { HomeContentTab } from './HomeContentTab';
import { HomeHeader } from './header/HomeHeader';
import { getIntroductionTrackId } from './introduction/introductionGate';

/**
 * Created once, outside the components. Made during a render, it would be a new component type
 * each time, and React would remount all tabs.
 */
const Tabs = createCustomTopTabNavigator();
const ExploreTab = lazyScreen(() => import('./explore/ExploreTab'));
const IntroductionTrackPage = lazyScreen<{ readonly trackId: Id }>(
  () => import('./introduction/IntroductionTrackPage'),
);
/** What stands beside each tab in large windows. */
const SIDEBARS: Readonly<Record<string, LazyScreen>> = {
  [HOME_TABS_ROUTES.Content]: lazyExtra(() => import('./sidebar/HomeContentSidebar')),
  [HOME_TABS_ROUTES.Flux]: lazyExtra(() => import('./sidebar/HomeFluxSidebar')),
  [HOME_TABS_ROUTES.Explore]: lazyExtra(() => import('./explore/ExploreFilters')),
};
const FluxTimeline = lazyScreen(() => import('@/rooms/social/feed/FluxTimeline'));

/**
 * The navigator passes these to its wrapper; children are the tab scenes.
 */
interface HomeTabsWrapperProps {
  readonly navigation: NavigationHelpers<ParamListBase>;
  readonly state: NavigationState;
  readonly children: ReactNode;
}

const HomeTabsWrapper = ({ navigation, state, children }: HomeTabsWrapperProps) => {
  const isWide = useAppSelector(isDesktop);
  // Found by the name of the current route: at index 1 that is the Flux tab, which gets
  // HomeFluxSidebar. A route without an entry gives undefined, and DesktopLayout then receives no
  // sidebar.
  const Sidebar = SIDEBARS[state.routes[state.index]?.name ?? ''];
  return (
    <View style={styles.page}>
      <HomeHeader state={state} isWide={isWide} onSelectTab={(tab) => navigation.navigate(tab)} />
      <DesktopLayout renderSidebar={Sidebar && <Sidebar />}>{children}</DesktopLayout>
    </View>
  );
};

/** The learner's first screen. Its tabs stand in its own header. */
const HomeTabs = () => {
  // An empty setting counts as none, because of the || operator, and leads to the content tab.
  const defaultTab = useAppSelector(getHomePageDefaultTab) || HOME_TABS_ROUTES.Content;
  useNewFeedActions();
  // The line may be gone when the learner gets to the catalogue.
  useEffect(
    () =>
      afterInteractions(() => {
        // A failed preload is swallowed, as it is only a head start and would otherwise end as an
        // unhandled rejection. What afterInteractions returns goes to React as the cleanup of the
        // effect.
        ExploreTab.preload().catch(() => {});
      }),
    [],
  );
  // With tabBar rendering nothing and swiping off, tabs change through HomeHeader in the wrapper.
  // Being lazy, a tab is mounted when it is first opened, so the others cost nothing at the start.
  return (
    <Tabs.Navigator
      initialRouteName={defaultTab}
      backBehavior="none"
      WrapperComponent={HomeTabsWrapper}
      tabBar={() => null}
      screenOptions={{ lazy: true, swipeEnabled: false, sceneStyle: styles.scene }}
    >
      <Tabs.Screen name={HOME_TABS_ROUTES.Content} component={HomeContentTab} />
      <Tabs.Screen name={HOME_TABS_ROUTES.Flux} component={FluxTimeline} />
      <Tabs.Screen name={HOME_TABS_ROUTES.Explore} component={ExploreTab} />
    </Tabs.Navigator>
  );
};

/** Newcomers get to it by way of the introduction, if there is one. */
const HomeOrIntroduction = () => {
  // Has three outcomes: no id shows the tabs, 'unknown' means it is not decided yet, and anything
  // else is the track to show. While it is 'unknown' HomeTabs is not mounted, so its preload and
  // its feed hook do not run either.
  const introductionId = useAppSelector(getIntroductionTrackId);
  if (!introductionId) return <HomeTabs />;
  return introductionId === 'unknown' ? (
    <ScreenLoading />
  ) : (
    <IntroductionTrackPage trackId={introductionId} />
  );
};

/**
 * The boundary stands outside the choice, so it also covers the introduction page and not just the
 * tabs.
 */
export const HomeTabNavigator = () => (
  <FailureBoundary>
    <HomeOrIntroduction />
  </FailureBoundary>
);

const styles = StyleSheet.create({ page: { flex: 1 }, scene: { backgroundColor: 'transparent' } });
