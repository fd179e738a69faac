/*
 * Builds the home screen from three tabs: the learner's content, the feed and the catalogue. The
 * navigator draws no tab bar; its wrapper gets the navigation state, passes it to the header and
 * navigates when a tab is picked there. The catalogue tab is loaded ahead, once the first
 * interactions are over.
 */
import type { NavigationHelpers, NavigationState, ParamListBase } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDesktop } from '@/app/context/appContextSelectors';
import { lazyScreen } from '@/app/navigation/lazyScreen';
import { HOME_TABS_ROUTES } from '@/app/navigation/routes';
import { createCustomTopTabNavigator } from '@/app/navigators/createCustomTopTabNavigator';
import { DesktopLayout } from '@/app/page/DesktopLayout';
import { getHomePageDefaultTab } from '@/config/homeConfig';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { useNewFeedActions } from '@/social/feed/useNewFeedActions';
import { useAppSelector } from '@/store/hooks';
import { HomeContentTab } from './HomeContentTab';
import { HomeHeader } from './header/HomeHeader';

const Tabs = createCustomTopTabNavigator();
const ExploreTab = lazyScreen(() => import('./explore/ExploreTab'));
const ExploreFilters = lazyScreen(
  () => import('./explore/ExploreFilters'),
  () => null,
);
const FluxTimeline = lazyScreen(() => import('@/social/feed/FluxTimeline'));

interface HomeTabsWrapperProps {
  readonly navigation: NavigationHelpers<ParamListBase>;
  readonly state: NavigationState;
  readonly children: ReactNode;
}

/**
 * Defined outside the screen on purpose of identity: a component made anew during each render
 * would be a new type to React, which would remount the header and the tabs.
 */
const HomeTabsWrapper = ({ navigation, state, children }: HomeTabsWrapperProps) => {
  const isWide = useAppSelector(isDesktop);
  // The filters belong to the catalogue, so the other tabs pass false and get no sidebar content.
  const isExploring = state.routes[state.index]?.name === HOME_TABS_ROUTES.Explore;
  return (
    <View style={styles.page}>
      <HomeHeader state={state} isWide={isWide} onSelectTab={(tab) => navigation.navigate(tab)} />
      <DesktopLayout renderSidebar={isExploring && <ExploreFilters />}>{children}</DesktopLayout>
    </View>
  );
};

/** The learner's first screen. Its tabs stand in its own header. */
export default function HomeTabNavigator() {
  // With ||, an empty setting falls back to the content tab as well as a missing one.
  const defaultTab = useAppSelector(getHomePageDefaultTab) || HOME_TABS_ROUTES.Content;
  useNewFeedActions();
  // The line may be gone when the learner gets to the catalogue.
  useEffect(
    () =>
      afterInteractions(() => {
        // Without the catch, a failed preload would be an unhandled rejection.
        ExploreTab.preload().catch(() => {});
      }),
    [],
  );
  // lazy leaves a tab unmounted until it is first visited. With backBehavior "none", going back
  // leaves this navigator and does not step through its tabs.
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
}

const styles = StyleSheet.create({ page: { flex: 1 }, scene: { backgroundColor: 'transparent' } });
