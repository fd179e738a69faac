/*
 * Lays out the bar at the top of a page: a menu or back button at the start, the title in the
 * middle and optional actions at the end. An empty side as wide as the button balances the row,
 * which centers the title on the whole bar. The actions are laid over that end rather than placed
 * in the row, and the title is then padded to keep clear of them.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { headerHeight } from '@/core/context/screenSizes';
import { useAppSelector } from '@/core/store/hooks';
import { Heading } from '@/design-system/typography/Heading';
import { BackButton } from './BackButton';
import { DrawerMenuButton } from './DrawerMenuButton';
import { HeaderBar } from './HeaderBar';

export interface PageHeaderProps {
  /**
   * Also the condition for the actions: without a title the bar holds only the button at its
   * start.
   */
  readonly title?: string;
  /** The menu instead of the way back. */
  readonly showMenuButton?: boolean;
  readonly onBackPress?: () => void;
  readonly invertedColors?: boolean;
  /** What can be done with what the page shows, at its other side. */
  readonly actions?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  readonly titleStyle?: StyleProp<TextStyle>;
}

export const PageHeader = ({
  title,
  showMenuButton = false,
  onBackPress,
  invertedColors = false,
  actions,
  style,
  titleStyle,
}: PageHeaderProps) => {
  const design = useAppSelector(getDesign);
  const { mainColor, mainColorText } = design;
  // Always the opposite of the background chosen below, so that the button and the title stand out
  // from it.
  const color = invertedColors ? mainColorText : mainColor;
  return (
    <HeaderBar
      style={[styles.header, { backgroundColor: invertedColors ? mainColor : mainColorText }, style]}
    >
      {showMenuButton ? (
        <DrawerMenuButton design={design} invertedColors={invertedColors} style={styles.side} />
      ) : (
        <BackButton onPress={onBackPress} color={color} style={styles.side} />
      )}
      {title ? (
        <>
          <Heading
            namespace="Vedo"
            level={4}
            aria-level={1}
            color={color}
            style={[styles.title, Boolean(actions) && styles.besideActions, titleStyle]}
          >
            {title}
          </Heading>
          <View style={styles.side} />
          {actions ? <View style={styles.actions}>{actions}</View> : null}
        </>
      ) : null}
    </HeaderBar>
  );
};

/**
 * In a row 360 wide without gaps the title gets 360 - 2 * 60 = 240, of which the padding beside
 * actions leaves 120 for words.
 */
export const HEADER_SIDE_WIDTH = 60;

const styles = StyleSheet.create({
  header: { height: 'auto', minHeight: headerHeight },
  side: { width: HEADER_SIDE_WIDTH, alignSelf: 'stretch' },
  // Wider than the arrow at the other side: the title stays in the middle, and clear of them.
  actions: { position: 'absolute', end: 0 },
  besideActions: { paddingHorizontal: HEADER_SIDE_WIDTH },
  // A long one takes two lines.
  title: { flex: 1, paddingVertical: 6, textAlign: 'center' },
});
