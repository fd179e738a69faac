/*
 * Draws the bar above the home tabs: menu button, logo with the organisation's baseline, tabs and
 * search. The navigator's state comes in as a prop and a pressed tab goes out through onSelectTab,
 * so the header holds no selection of its own. Its one piece of local state is the logo's width,
 * measured once the image's size is known. Wide windows put the tabs inside the bar, others on a
 * row under it.
 */
import type { NavigationState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { goToLessonSearch } from '@/common/navigation/navigationThunks';
import type { HomeTab } from '@/common/navigation/routes';
import { DrawerMenuButton } from '@/common/page/DrawerMenuButton';
import { createElevationStyle } from '@/common/page/elevation';
import { UnseenTitle } from '@/common/page/UnseenTitle';
import { getDesign, getLogo } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';
import { canShowHomeHeaderTabs, getTabName, HomeTabs } from './HomeTabs';

interface HomeHeaderProps {
  /**
   * Read for the active route, here for the page's title and in HomeTabs for the highlighted tab.
   */
  readonly state: NavigationState;
  /** Windows of the desktop class have the tabs in the middle of the bar. */
  readonly isWide: boolean;
  /**
   * Called with the pressed tab. The highlight moves when a new state comes back from the parent.
   */
  readonly onSelectTab: (tab: HomeTab) => void;
}

const LOGO_HEIGHT = 32;
const WIDEST_LOGO = 160;
/**
 * Shared by the brand and the empty block opposite it. Both need the same value, or the tabs leave
 * the middle.
 */
const BRAND_WIDTH = 260;

/** Logos come in all shapes: a wide one would be too low to read in a square. */
const useLogoWidth = (url: string | undefined): number => {
  // A square until the image is measured, and for good when there is no logo.
  const [width, setWidth] = useState(LOGO_HEIGHT);
  useEffect(() => {
    if (!url) return;
    // The width that keeps the picture's proportions at a height of 32, held between 32 and 160. A
    // logo of 300 by 100 gets 96, and one of 1000 by 100 would get 320 and is cut to 160. A size
    // of 0 by 0 gives NaN, which "|| 0" turns into 0 before it is raised to 32. Without that, NaN
    // would pass through min and max into the style.
    const fit = (width: number, height: number): void =>
      setWidth(Math.min(WIDEST_LOGO, Math.max(LOGO_HEIGHT, (width / height) * LOGO_HEIGHT || 0)));
    // A picture that can't be measured leaves the width as it is.
    Image.getSize(url, fit, () => {});
  }, [url]);
  return width;
};

export const HomeHeader = ({ state, isWide, onSelectTab }: HomeHeaderProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const logo = useAppSelector(getLogo);
  const logoWidth = useLogoWidth(logo);
  const hasTabs = useAppSelector(canShowHomeHeaderTabs);
  const search = t('global-user:search.search');
  // Made once and placed in one of two spots below, depending on isWide. Without tabs it is false,
  // which React draws as nothing.
  const tabs = hasTabs && <HomeTabs state={state} isLarge={isWide} onSelect={onSelectTab} />;

  const shownTab = state.routes[state.index]?.name as HomeTab;
  return (
    <View {...{ dataSet: { pageHeader: true } }} style={[styles.header, createElevationStyle(3)]}>
      <UnseenTitle title={getTabName(design, shownTab, t)} />
      <View style={styles.bar}>
        <DrawerMenuButton design={design} style={styles.side} />
        <View style={[styles.brand, isWide && styles.wideBrand]}>
          {logo ? (
            <CachedImage url={logo} resizeMode="contain" style={[styles.logo, { width: logoWidth }]} />
          ) : null}
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER}
            style={[styles.name, { color: design.mainColor }]}
          >
            {design.baseline}
          </Text>
        </View>
        {isWide && <View style={styles.middle}>{tabs}</View>}
        {isWide && <View style={styles.balance} />}
        <AccessibleTouchable
          accessibilityRole="button"
          accessibilityLabel={search}
          accessibilityHint={search}
          accessibilityState={{ disabled: false }}
          onPress={() => dispatch(goToLessonSearch(''))}
          customWrapperStyle={styles.side}
        >
          <MagnifyingGlassIcon size={24} color={design.mainColor} />
        </AccessibleTouchable>
      </View>
      {!isWide && tabs}
    </View>
  );
};

/**
 * Both ends of the bar are 60 wide, which centres the brand in a narrow window. In a wide one the
 * brand keeps its 260 while the balance may shrink, so when room is short the tabs move off centre
 * before the brand is squeezed.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: 'white', zIndex: 1 },
  bar: { height: 50, flexDirection: 'row', alignItems: 'center' },
  side: { width: 60, alignItems: 'center', justifyContent: 'center' },
  brand: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  wideBrand: { flexGrow: 0, flexShrink: 0, flexBasis: BRAND_WIDTH, justifyContent: 'flex-start' },
  logo: { height: LOGO_HEIGHT, borderRadius: Look.corner.chip },
  name: { ...Look.type.text, fontWeight: 'bold', flexShrink: 1 },
  middle: { flexGrow: 1 },
  // As wide as the brand where there is room: the tabs stand in the middle of the window.
  balance: { flexBasis: BRAND_WIDTH, flexShrink: 1 },
});
