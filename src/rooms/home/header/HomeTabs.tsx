import type { NavigationState } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { HOME_TABS_ROUTES, type HomeTab } from '@/common/navigation/routes';
import { isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import { hasAnyFeedEnabled } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Design } from '@/core/model/records/organisation';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { TvlFeedIcon } from '@/design-system/icons/product/TvlFeedIcon';
import { TvlFolderIcon } from '@/design-system/icons/product/TvlFolderIcon';
import { TvlHomeIcon } from '@/design-system/icons/product/TvlHomeIcon';
import { Look } from '@/design-system/tokens/look';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';

const ICONS = { Content: TvlHomeIcon, Flux: TvlFeedIcon, Explore: TvlFolderIcon } as const;

/** Without a feed or a catalogue there is only one tab, and no row of them. */
export const canShowHomeHeaderTabs = (state: AppState): boolean =>
  hasAnyFeedEnabled(state) || isCatalogModuleEnabled(state);

const getOwnLabel = ({ mainTabsLabels }: Design, tab: HomeTab): string | undefined => {
  const labels = (mainTabsLabels as Readonly<Record<string, readonly { lang: string; value: unknown }[]>>)?.[
    tab.toLowerCase()
  ];
  const value = labels?.find(({ lang }) => lang === getLanguage())?.value;
  return typeof value === 'string' && value ? value : undefined;
};

interface HomeTabsProps {
  readonly state: NavigationState;
  readonly isLarge?: boolean;
  readonly onSelect: (tab: HomeTab) => void;
}

export const HomeTabs = ({ state, isLarge = false, onSelect }: HomeTabsProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const hasFeed = useAppSelector(hasAnyFeedEnabled);
  const hasCatalog = useAppSelector(isCatalogModuleEnabled);
  const tabs = (Object.keys(HOME_TABS_ROUTES) as HomeTab[]).filter(
    (tab) => tab === 'Content' || (tab === 'Flux' ? hasFeed : hasCatalog),
  );
  const current = state.routes[state.index]?.name;
  const home = design.defaultHomeRoute?.name ?? 'Content';

  return (
    <View role="tablist" style={[styles.row, isLarge && styles.largeRow]}>
      {tabs.map((tab, index) => {
        const isActive = tab === current;
        const color = isActive ? design.mainColor : Look.color.hint;
        const Icon = ICONS[tab];
        const name = t(`global-user:home.navigationTabs.${tab}`);
        const spoken = [
          tab === home && t('global-user:home.title'),
          name,
          t('global-user:accessibility.button.tab', { index: index + 1, total: tabs.length }),
        ].filter(Boolean);
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={isActive}
            aria-label={spoken.join(' - ')}
            onPress={() => onSelect(tab)}
            style={[
              styles.tab,
              isLarge ? styles.largeTab : styles.smallTab,
              isActive && { borderBottomColor: design.mainColor },
            ]}
          >
            <Icon size={isLarge ? 20 : 16} color={color} />
            <Text style={[styles.label, { color, fontSize: isLarge ? 15 : 13 }]}>
              {getOwnLabel(design, tab) ?? name}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  largeRow: { justifyContent: 'center', pointerEvents: 'box-none' },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  smallTab: { flex: 1, height: 44 },
  largeTab: { height: 50, paddingHorizontal: 20 },
  label: { fontWeight: 'bold' },
});
