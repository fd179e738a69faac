/*
 * Holds the two tabs of tips, by category and all, together with the search over them. The
 * navigator renders TipsPage around its screens, and TipsPage draws the header from the
 * navigator's state and sends tab presses back to it. The search text lives in TipsPage; once it
 * is long enough, results cover the tabs, which stay mounted underneath.
 */
import type { NavigationHelpers, NavigationState, ParamListBase } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { createCustomTopTabNavigator } from '@/common/navigation/navigators/createCustomTopTabNavigator';
import { TIPS_VIEW_TABS_ROUTES } from '@/common/navigation/routes';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { UnseenTitle } from '@/common/page/UnseenTitle';
import { filterTipsFromSearch, getTipsListSortByDateAndCompleted } from '@/core/model/tip/learnerTips';
import { useAppSelector } from '@/core/store/hooks';
import { useInert } from '@/design-system/accessibility/useInert';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TipsCreationButton } from '@/rooms/tips-editor/own-tips/TipsCreationButton';
import { AllTips } from './AllTips';
import { TipGrid } from './TipGrid';
import { TipsGroupByCategory } from './TipsGroupByCategory';
import { TipsTabsHeader } from './TipsTabsHeader';

const Tabs = createCustomTopTabNavigator();

/**
 * Counted after trimming: " a " has length 1 and leaves the tabs visible, "ab" has 2 and shows
 * results.
 */
const LEAST_SEARCH_LENGTH = 2;

/**
 * Filters the sorted list on each render with the text as typed, spaces included. It has its own
 * empty message, because no match doesn't mean that there are no tips.
 */
const SearchResults = ({ text }: { readonly text: string }) => {
  const t = useTranslate();
  const tips = filterTipsFromSearch(useAppSelector(getTipsListSortByDateAndCompleted), text);
  return (
    <TipGrid
      tips={tips}
      ListEmptyComponent={
        <ListMessage Icon={MagnifyingGlassIcon} title={t('global-user:search.noResultsTips')} />
      }
    />
  );
};

interface TipsPageProps {
  readonly navigation: NavigationHelpers<ParamListBase>;
  readonly state: NavigationState;
  readonly children: ReactNode;
}

/**
 * Undefined text means no search, a short text an open field above the tabs, and a longer one the
 * results. The last state also removes the creation button.
 */
const TipsPage = ({ navigation, state, children }: TipsPageProps) => {
  const t = useTranslate();
  const [searchText, setSearchText] = useState<string>();
  const hasResults = (searchText?.trim().length ?? 0) >= LEAST_SEARCH_LENGTH;
  const tabs = useRef<ViewInstance>(null);
  // While results cover them, the tabs are made inert as well as hidden, so that focus can't land
  // on cards behind the results.
  useInert(tabs, hasResults);

  return (
    <View style={styles.page}>
      <UnseenTitle title={t('global-user:menu-bar.header.tips')} />
      <TipsTabsHeader
        routes={state.routes.map(({ name }) => name)}
        activeRoute={state.routes[state.index]?.name}
        onTabPress={(route) => navigation.navigate(route)}
        searchText={searchText}
        onSearch={setSearchText}
      />
      <DesktopLayout>
        <View ref={tabs} aria-hidden={hasResults} style={[styles.tabs, hasResults && styles.covered]}>
          {children}
        </View>
        {hasResults && searchText && <SearchResults text={searchText} />}
      </DesktopLayout>
      {!hasResults && <TipsCreationButton />}
    </View>
  );
};

/** What colleagues share, by category or all of it. */
export default function ViewTipsPage() {
  // The navigator's own bar is empty because TipsTabsHeader draws the tabs. With lazy, a tab is
  // first rendered when it is opened, and backBehavior "none" makes back leave the page instead of
  // returning to the former tab.
  return (
    <Tabs.Navigator
      initialRouteName={TIPS_VIEW_TABS_ROUTES.GroupByCategory}
      backBehavior="none"
      WrapperComponent={TipsPage}
      tabBar={() => null}
      keyboardDismissMode="none"
      screenOptions={{ lazy: true, swipeEnabled: false, sceneStyle: styles.scene }}
    >
      <Tabs.Screen name={TIPS_VIEW_TABS_ROUTES.GroupByCategory} component={TipsGroupByCategory} />
      <Tabs.Screen name={TIPS_VIEW_TABS_ROUTES.AllTips} component={AllTips} />
    </Tabs.Navigator>
  );
}

/**
 * "covered" hides the tabs without unmounting them, so they keep their state for when the search
 * ends. The scenes are transparent to let the page colour through.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  tabs: { flex: 1 },
  covered: { display: 'none' },
  scene: { backgroundColor: 'transparent' },
});
