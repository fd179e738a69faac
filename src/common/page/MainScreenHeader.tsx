/*
 * Draws the bar of a main screen in one of two states: a menu or back button with the title, or a
 * search field in their place. Only whether the search is open is kept here; the text goes to the
 * owner through `onSearch`, which also decides if there is a search button at all. The colours of
 * bar and content swap with `invertedColors`.
 */
import { type ReactNode, useState } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';
import { SearchBarInput } from '@/common/page/SearchBarInput';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Tokens } from '@/design-system/tokens/tokens';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { BackButton } from './BackButton';
import { DrawerMenuButton } from './DrawerMenuButton';
import { HeaderBar } from './HeaderBar';
import { HEADER_SIDE_WIDTH, type PageHeaderProps } from './PageHeader';

interface MainScreenHeaderProps extends PageHeaderProps {
  readonly searchInputPlaceholder?: string;
  /** Its presence offers the search. */
  readonly onSearch?: (text: string) => void;
  /** Draws something else in place of the title. */
  readonly customRender?: () => ReactNode;
}

/**
 * An absent `onBackPress` is passed on as undefined, so the back button's own default applies and
 * goes one screen back.
 */
export const MainScreenHeader = ({
  title,
  onBackPress,
  style,
  titleStyle,
  invertedColors = false,
  showMenuButton = false,
  searchInputPlaceholder = '',
  onSearch,
  customRender,
}: MainScreenHeaderProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  const { mainColor, mainColorText } = design;
  // The bar takes the other colour of the pair, so that text and icons stand out: inverted, it is
  // filled with the main colour.
  const color = invertedColors ? mainColorText : mainColor;

  // The empty text is sent on opening as well as on closing. Without it on closing, the owner
  // would go on filtering by a text that nobody sees any more.
  const toggleSearch = (): void => {
    setIsSearchOpen(!isSearchOpen);
    onSearch?.('');
  };
  const ToggleIcon = isSearchOpen ? XIcon : MagnifyingGlassIcon;

  // An empty title draws nothing. `customRender` takes precedence over it, even when it returns
  // nothing.
  const titleText = title ? (
    <Heading
      namespace="Vedo"
      level={4}
      aria-level={1}
      numberOfLines={1}
      maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER}
      color={color}
      style={[styles.title, titleStyle]}
    >
      {title}
    </Heading>
  ) : null;

  // The usual elevation is switched off because the bar brings its own shadow. While the search is
  // open there is neither menu nor back button, so the cross on the right is the way out of it.
  return (
    <HeaderBar
      noElevation
      style={[Tokens.shadow.medium, { backgroundColor: invertedColors ? mainColor : mainColorText }, style]}
    >
      {isSearchOpen ? (
        <SearchBarInput
          autoFocus
          placeholder={searchInputPlaceholder}
          onChange={onSearch}
          onSubmit={Keyboard.dismiss}
          style={styles.search}
        />
      ) : (
        <>
          {showMenuButton ? (
            <DrawerMenuButton design={design} invertedColors={invertedColors} style={styles.side} />
          ) : (
            <BackButton onPress={onBackPress} color={color} style={styles.side} />
          )}
          {customRender ? customRender() : titleText}
        </>
      )}
      {onSearch && (
        <Pressable
          role="button"
          aria-label={t(isSearchOpen ? 'global-user:close' : 'global-user:search.search')}
          hitSlop={10}
          onPress={toggleSearch}
          style={styles.toggle}
        >
          <ToggleIcon size={22} color={color} />
        </Pressable>
      )}
    </HeaderBar>
  );
};

/**
 * The title is positioned absolutely with the same distance on both sides, which centres it in the
 * bar whether or not there is a search button. The field leaves that same width free at its end,
 * where the button lies over the bar.
 */
const styles = StyleSheet.create({
  side: { width: HEADER_SIDE_WIDTH, height: '100%', zIndex: 1 },
  title: {
    position: 'absolute',
    left: HEADER_SIDE_WIDTH,
    right: HEADER_SIDE_WIDTH,
    textAlign: 'center',
  },
  search: { flex: 1, marginStart: 12, marginEnd: HEADER_SIDE_WIDTH },
  toggle: {
    position: 'absolute',
    right: 0,
    width: HEADER_SIDE_WIDTH,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
