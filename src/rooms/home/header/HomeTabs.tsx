/*
 * Decides which home tabs there are, what they are called, and draws them with PageTabs. The
 * content tab is there in any case, while the feed and the catalogue each depend on the
 * organisation's configuration. Names go through getTabName, which the header uses for the page's
 * title too, so both show the same words. The active tab is read from the navigator's state, and a
 * press is only passed on to the parent.
 */
import type { NavigationState } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { HOME_TABS_ROUTES, type HomeTab } from '@/common/navigation/routes';
import { PageTabs } from '@/common/page/tabs/PageTabs';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import { hasAnyFeedEnabled } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import { hasSawAllLastActions } from '@/core/learner-api/feed/selectors';
import type { Design } from '@/core/model/records/organisation';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { TvlFeedIcon } from '@/design-system/icons/product/TvlFeedIcon';
import { TvlFolderIcon } from '@/design-system/icons/product/TvlFolderIcon';
import { TvlHomeIcon } from '@/design-system/icons/product/TvlHomeIcon';
import { getLanguage, type Translate } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';

const ICONS = { Content: TvlHomeIcon, Flux: TvlFeedIcon, Explore: TvlFolderIcon } as const;

/** Without a feed or a catalogue there is only one tab, and no row of them. */
export const canShowHomeHeaderTabs = (state: AppState): boolean =>
  hasAnyFeedEnabled(state) || isCatalogModuleEnabled(state);

/**
 * Labels are stored under the tab's name in lower case, so "Flux" is looked up as "flux", and then
 * by the current language. The value is of unknown type: an empty or non-text one becomes
 * undefined, because getTabName falls back with "??", which would let an empty string through as a
 * title.
 */
const getOwnLabel = ({ mainTabsLabels }: Design, tab: HomeTab): string | undefined => {
  const labels = (mainTabsLabels as Readonly<Record<string, readonly { lang: string; value: unknown }[]>>)?.[
    tab.toLowerCase()
  ];
  const value = labels?.find(({ lang }) => lang === getLanguage())?.value;
  return typeof value === 'string' && value ? value : undefined;
};

/** What an organisation calls a tab, or what the app does. */
export const getTabName = (design: Design, tab: HomeTab, t: Translate): string =>
  getOwnLabel(design, tab) ?? t(`global-user:home.navigationTabs.${tab}`);

interface HomeTabsProps {
  readonly state: NavigationState;
  /**
   * Spreads the tabs loosely and centres the row, for use inside the wide bar.
   */
  readonly isLarge?: boolean;
  readonly onSelect: (tab: HomeTab) => void;
}

export const HomeTabs = ({ state, isLarge = false, onSelect }: HomeTabsProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const hasFeed = useAppSelector(hasAnyFeedEnabled);
  const hasCatalog = useAppSelector(isCatalogModuleEnabled);
  // Without a current member the question is asked with an empty id. The answer is used for the
  // feed tab alone.
  const hasNews = useAppSelector(
    (state) => !hasSawAllLastActions(state, getCurrentOwnerMemberId(state) ?? ''),
  );
  // The order is that of the keys in HOME_TABS_ROUTES. Filtering comes before the map below, so
  // the spoken position and total count the shown tabs only: with the feed off and the catalogue
  // on, the total is 2.
  const tabs = (Object.keys(HOME_TABS_ROUTES) as HomeTab[]).filter(
    (tab) => tab === 'Content' || (tab === 'Flux' ? hasFeed : hasCatalog),
  );
  // The tab that is announced as home, which the organisation can choose and which need not be the
  // first.
  const home = design.defaultHomeRoute?.name ?? 'Content';

  return (
    <PageTabs
      tabs={tabs.map((tab, index) => {
        // Spoken with the app's own name for the tab, even where the title shows the
        // organisation's label.
        const name = t(`global-user:home.navigationTabs.${tab}`);
        // For a tab other than home the first part is false. The filter drops it, so that it isn't
        // read aloud.
        const spoken = [
          tab === home && t('global-user:home.title'),
          name,
          t('global-user:accessibility.button.tab', { index: index + 1, total: tabs.length }),
        ].filter(Boolean);
        return {
          id: tab,
          title: getTabName(design, tab, t),
          Icon: ICONS[tab],
          spokenTitle: spoken.join(' - '),
          hasNews: tab === 'Flux' && hasNews,
        };
      })}
      activeId={state.routes[state.index]?.name}
      onPress={(tab) => onSelect(tab as HomeTab)}
      isLoose={isLarge}
      style={isLarge && styles.largeRow}
    />
  );
};

/**
 * With "box-none" the row itself takes no presses, only the tabs in it do. Its empty space lets
 * them through to what lies beneath.
 */
const styles = StyleSheet.create({ largeRow: { justifyContent: 'center', pointerEvents: 'box-none' } });
