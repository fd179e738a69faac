import { ScrollView, StyleSheet, View } from 'react-native';
import { DRAWER_ROUTES } from '@/common/navigation/routes';
import { getCustomMenuItems } from '@/core/context/configuration/memberConfig';
import { getDesign } from '@/core/context/design/designSelectors';
import { getMenuCounts } from '@/core/model/user/menuCounts';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { MenuContentBottom } from './MenuContentBottom';
import { MenuItem } from './MenuItem';
import { MenuProfileBlock } from './MenuProfileBlock';
import { getMenuEntries, MENU_PAGE_ROUTES, type MenuEntry, openMenuEntry } from './menuEntries';

interface SideMenuProps {
  /** Name of the drawer route that is open. */
  readonly currentPageName?: string;
}

/** One letter an entry: a text stays the same as long as the same entries are shown. */
const getVisibility = (state: AppState): string =>
  getMenuEntries(getCustomMenuItems(state))
    .map(({ isShown }) => (!isShown || isShown(state) ? '1' : '0'))
    .join('');

const isCurrent = ({ name }: MenuEntry, currentPageName: string | undefined): boolean => {
  const start = MENU_PAGE_ROUTES[name];
  return start !== undefined && DRAWER_ROUTES[start] === currentPageName;
};

/** By page: a gap tells the learner's own way, the team, the app itself and all the rest apart. */
const GROUPS: Readonly<Record<string, string>> = {
  AppHomePage: 'way',
  Rankings: 'way',
  Profile: 'way',
  TeamManagement: 'team',
  Coaching: 'team',
  Settings: 'app',
};
const isNewGroup = (entry: MenuEntry, previous: MenuEntry | undefined): boolean =>
  previous !== undefined && !entry.isSeparated && GROUPS[entry.name] !== GROUPS[previous.name];

export const SideMenu = ({ currentPageName }: SideMenuProps) => {
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const all = getMenuEntries(useAppSelector(getCustomMenuItems));
  const visibility = useAppSelector(getVisibility);
  const entries = all.filter((_, index) => visibility[index] === '1');
  const counts = useAppSelector(getMenuCounts);

  return (
    <View style={styles.menu}>
      <ScrollView>
        <MenuProfileBlock />
        {entries.map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list changes as a whole, and may name an entry twice.
          <View key={`${entry.name}/${index}`} style={isNewGroup(entry, entries[index - 1]) && styles.gap}>
            <MenuItem
              entry={entry}
              design={design}
              isActive={isCurrent(entry, currentPageName)}
              count={entry.count ? counts[entry.count] : 0}
              onPress={() => dispatch(openMenuEntry(entry))}
            />
          </View>
        ))}
      </ScrollView>
      <MenuContentBottom />
    </View>
  );
};

const styles = StyleSheet.create({ menu: { flex: 1, backgroundColor: 'white' }, gap: { marginTop: 12 } });
