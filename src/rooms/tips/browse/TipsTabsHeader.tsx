/*
 * Draws the header of the tips page in one of two states: back button with tabs, or a search
 * field. It keeps no state of its own; the parent owns searchText, and the button at the end
 * switches between the two through onSearch.
 */
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { BackButton } from '@/common/page/BackButton';
import { HeaderBar } from '@/common/page/HeaderBar';
import { SearchBarInput } from '@/common/page/SearchBarInput';
import { PageTabs } from '@/common/page/tabs/PageTabs';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { useTranslate } from '@/i18n/useTranslate';

interface TipsTabsHeaderProps {
  /**
   * Route names serve as tab ids and also as the last part of the translation key, so a new route
   * needs a title under that name.
   */
  readonly routes: readonly string[];
  readonly activeRoute?: string;
  readonly onTabPress: (route: string) => void;
  /** Undefined: the tabs have the place of the field. */
  readonly searchText: string | undefined;
  /**
   * An empty string opens the field, undefined closes it and drops the text, and typing sends the
   * new text.
   */
  readonly onSearch: (text: string | undefined) => void;
}

/** The way back, the two looks at the tips, and the search. */
export const TipsTabsHeader = ({
  routes,
  activeRoute,
  onTabPress,
  searchText,
  onSearch,
}: TipsTabsHeaderProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Compared with undefined on purpose: the field opens with '', which is falsy, and a plain truth
  // test would keep the tabs in place. So undefined, press, '' shows the field and the cross;
  // another press gives undefined and the tabs return.
  const isSearching = searchText !== undefined;
  const ToggleIcon = isSearching ? XIcon : MagnifyingGlassIcon;
  return (
    <HeaderBar>
      {isSearching ? (
        <View style={styles.search}>
          <SearchBarInput
            autoFocus
            value={searchText}
            placeholder={t('global-user:search.searchTips')}
            onChange={onSearch}
            onSubmit={Keyboard.dismiss}
            style={styles.field}
          />
        </View>
      ) : (
        <>
          <BackButton color={mainColor} style={styles.side} />
          <PageTabs
            tabs={routes.map((route) => ({
              id: route,
              title: t(`global-user:tips.navigationTabs.${route}`),
            }))}
            activeId={activeRoute}
            onPress={onTabPress}
            isLoose
            style={styles.tabs}
          />
        </>
      )}
      <Pressable
        role="button"
        aria-label={t(isSearching ? 'global-user:close' : 'global-user:search.searchTips')}
        onPress={() => onSearch(isSearching ? undefined : '')}
        style={styles.side}
      >
        <ToggleIcon size={22} color={mainColor} />
      </Pressable>
    </HeaderBar>
  );
};

/**
 * The back button and the search button are equally wide, which centres the tabs between them.
 * While searching, the back button is gone and the field takes its room, up to 520.
 */
const styles = StyleSheet.create({
  side: { width: 60, height: '100%', alignItems: 'center', justifyContent: 'center' },
  search: { flex: 1, alignItems: 'center', paddingStart: 16 },
  field: { width: '100%', maxWidth: 520 },
  tabs: { height: '100%', alignItems: 'flex-end' },
});
