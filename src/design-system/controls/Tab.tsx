/*
 * Draws one button of a tab bar and reports its `id` when pressed. Whether it is active, where it
 * stands and how high it lies are told by the bar; only the hover is followed here. These states
 * go through `getColors`, which gives fill, border and text together, and the result is laid over
 * the fixed styles.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getToggleState } from '@/design-system/accessibility/toggleState';
import type { ColorInput } from '@/design-system/design/colorRules';
import { useHover } from '@/design-system/hooks/useHover';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';

const { background, border, text } = Tokens.color;

export interface TabItem {
  readonly id: string;
  readonly label: string;
  /**
   * Goes before the bar's colour. `TabBar` makes that choice and passes the outcome as the `color`
   * prop, which is the one `Tab` reads.
   */
  readonly color?: ColorInput;
  /**
   * Applied last, so it can override the colours, borders and `zIndex` set by the tab.
   */
  readonly style?: StyleProp<ViewStyle>;
  /** A red dot on the corner: there is something new. */
  readonly showIndicator?: boolean;
  readonly isDisabled?: boolean;
}

interface TabProps {
  readonly tab: TabItem;
  readonly color?: ColorInput;
  readonly isActive: boolean;
  readonly isFirst: boolean;
  readonly isLast: boolean;
  /**
   * Becomes the `zIndex`. Three tabs get 3, 2 and 1, so the dot of the first, which reaches 8
   * beyond its end, lies over the second and not under it.
   */
  readonly level: number;
  readonly onPress: (id: string) => void;
}

interface TabState {
  readonly isActive: boolean;
  readonly isDisabled: boolean;
  readonly isHovered: boolean;
}

/**
 * The order of the cases decides: an active tab keeps its active colours even when disabled, and a
 * disabled one does not answer to hovering. Without a colour the brand's set is used for fill and
 * border.
 */
const getColors = (color: ColorInput, { isActive, isDisabled, isHovered }: TabState) => {
  const fills = color ? background.client(color) : background.brand;
  if (isActive) {
    const { secondary } = color ? border.client(color) : border.brand;
    return { fill: fills.solid.default, border: secondary, text: text.white };
  }
  if (isDisabled) return { fill: background.disabled, border: border.disabled, text: text.disabled };
  // Hovering changes the fill alone; border and text stay as they are at rest.
  return {
    fill: isHovered ? fills.hover : background.white,
    border: border.neutral.tertiary,
    text: text.neutral.primary,
  };
};

export const Tab = ({ tab, color, isActive, isFirst, isLast, level, onPress }: TabProps) => {
  const { id, label, style, showIndicator = false, isDisabled = false } = tab;
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  const colors = getColors(color, { isActive, isDisabled, isHovered: isHover });
  // `isDisabled` blocks the press as well as changing the look, and an active tab can still be
  // pressed, so `onPress` may get the id that is already active.
  return (
    <Pressable
      role="button"
      aria-label={label}
      {...getToggleState(isActive)}
      disabled={isDisabled}
      onPress={() => onPress(id)}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={[
        styles.tab,
        isFirst && styles.first,
        isLast && styles.last,
        { zIndex: level, backgroundColor: colors.fill, borderColor: colors.border },
        getPressableStyle(isDisabled),
        style,
      ]}
    >
      <View style={styles.room} />
      <Label type="medium-2" color={colors.text} style={styles.label}>
        {label}
      </Label>
      <View style={styles.room} />
      {showIndicator && <View style={styles.indicator} />}
    </Pressable>
  );
};

/**
 * A tab has no border at its start, as the end border of the one before serves for both; the first
 * has none before it and gets its own. Start and end, rather than left and right, keep this true
 * in languages written from the right.
 */
const styles = StyleSheet.create({
  tab: {
    height: '100%',
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Tokens.spacing.sm,
    borderWidth: 1,
    borderStartWidth: 0,
  },
  first: {
    borderStartWidth: 1,
    borderTopStartRadius: Tokens.radius.sm,
    borderBottomStartRadius: Tokens.radius.sm,
  },
  last: { borderTopEndRadius: Tokens.radius.sm, borderBottomEndRadius: Tokens.radius.sm },
  // Where the bar is narrow the room beside the text gives way before the text does.
  room: { width: Tokens.spacing.xxl - Tokens.spacing.sm, flexShrink: 1000 },
  label: { flexShrink: 1 },
  indicator: {
    position: 'absolute',
    top: -8,
    end: -8,
    width: 14,
    height: 14,
    borderRadius: 7,
    backgroundColor: background.danger.solid.default,
  },
});
