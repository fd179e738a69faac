/*
 * Builds a page from a header and a top tab navigator whose screens come from the tabs prop. The
 * navigator holds which part is open: the tab bar reads that from its state and sends presses back
 * through navigate. On desktop the navigator stands in a card and the companion is left to
 * DesktopLayout; elsewhere the companion is also placed above it.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { createCustomTopTabNavigator } from '@/common/navigation/navigators/createCustomTopTabNavigator';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { desktopListCard } from '@/common/page/desktopLayout';
import { createElevationStyle } from '@/common/page/elevation';
import { PageHeader } from '@/common/page/PageHeader';
import { isDesktop } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import type { IconComponent } from '@/design-system/icons/types';
import type { KnownKey } from '@/i18n/textKeys';
import { useTranslate } from '@/i18n/useTranslate';
import { PageTabs } from './PageTabs';

/**
 * Made once for the module: a navigator created during render would be a new component type each
 * time, and its parts would lose their state.
 */
const Tabs = createCustomTopTabNavigator();

interface TabbedPagePart {
  /**
   * Serves as the screen's name, its key and the tab's id at once, so it has to be unique within a
   * page.
   */
  readonly route: string;
  readonly titleKey: KnownKey;
  readonly Icon?: IconComponent;
  /**
   * Should keep its identity between renders: a function made anew each time would mount the part
   * again.
   */
  readonly component: () => ReactNode;
}

interface TabbedPageProps {
  /** The page's own route: as the first page of a menu entry it shows the menu. */
  readonly routeName: string;
  readonly title: string;
  /**
   * Their order is that of the names and the screens, and the first one is open at the start.
   */
  readonly tabs: readonly TabbedPagePart[];
  /** Stands beside the tabs in a large window, above them elsewhere. */
  readonly companion?: ReactNode;
}

/** A page whose parts stand side by side under their names. */
export const TabbedPage = ({ routeName, title, tabs, companion }: TabbedPageProps) => {
  const t = useTranslate();
  const navigation = useNavigation();
  const isCard = useAppSelector(isDesktop);
  // The screens are declared in the order of tabs, so the navigator's index also finds the entry
  // here: index 1 of news, files makes files active.
  const renderTabBar = ({ state, navigation: tabNavigation }: MaterialTopTabBarProps) => (
    <PageTabs
      tabs={tabs.map(({ route, titleKey, Icon }) => ({ id: route, title: t(titleKey), Icon }))}
      activeId={tabs[state.index]?.route}
      onPress={(route) => tabNavigation.navigate(route)}
      style={styles.bar}
    />
  );
  // Being lazy, a part is mounted when it is first opened. With backBehavior none, going back
  // leaves the page instead of returning to the tab before. Swiping between parts is off in the
  // browser.
  return (
    <View style={styles.page}>
      <PageHeader title={title} showMenuButton={isDrawerRoute({ routeName, navigation })} />
      {!isCard && companion}
      <DesktopLayout renderSidebar={companion}>
        <View style={isCard ? desktopListCard : styles.tabs}>
          <Tabs.Navigator
            initialRouteName={tabs[0]?.route}
            backBehavior="none"
            tabBar={renderTabBar}
            screenOptions={{ lazy: true, swipeEnabled: Platform.OS !== 'web', sceneStyle: styles.scene }}
          >
            {tabs.map(({ route, component }) => (
              <Tabs.Screen key={route} name={route} component={component} />
            ))}
          </Tabs.Navigator>
        </View>
      </DesktopLayout>
    </View>
  );
};

/**
 * The bar is raised by its zIndex so that its shadow falls on the scene below, whose white
 * background would otherwise hide it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  tabs: { flex: 1, backgroundColor: 'white' },
  bar: { zIndex: 1, backgroundColor: 'white', ...createElevationStyle(1) },
  scene: { backgroundColor: 'white' },
});
