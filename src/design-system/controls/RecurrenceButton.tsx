/*
 * Draws a small square button that is either on or off. Its look comes from two facts, `isActive`
 * from the owner and the hover state kept here, which `getLook` turns into border and background.
 * A press hands back the whole item and changes nothing by itself.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getToggleState } from '@/design-system/accessibility/toggleState';
import { TouchMargin } from '@/design-system/base/TouchMargin';
import { useHover } from '@/design-system/hooks/useHover';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';

const { background, border, text } = Tokens.color;

export interface RecurrenceItem {
  readonly id: string;
  readonly label: string;
  readonly isActive: boolean;
}

/**
 * Generic, so that an owner with a richer item gets its own type back in `onPress` without a cast.
 */
interface RecurrenceButtonProps<Item extends RecurrenceItem> {
  readonly item: Item;
  readonly onPress: (item: Item) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * On or off picks the set of colours, and hovering moves within it. An inactive button changes
 * only its background on hover, an active one its border too.
 */
const getLook = (isActive: boolean, isHovered: boolean): ViewStyle => {
  if (!isActive) {
    return {
      borderColor: border.neutral.tertiary,
      backgroundColor: isHovered ? background.neutral.default : background.white,
    };
  }
  const { solid } = background.neutral;
  return isHovered
    ? { borderColor: border.neutral.primary, backgroundColor: solid.hover }
    : { borderColor: border.neutral.secondary, backgroundColor: solid.default };
};

export const RecurrenceButton = <Item extends RecurrenceItem>({
  item,
  onPress,
  style,
}: RecurrenceButtonProps<Item>) => {
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  // A side of 40 with 2 more on each edge makes 44 to touch. The inner margin is 3 because it
  // starts inside the border of 1. The caller's `style` comes last and can override the look.
  return (
    <Pressable
      role="button"
      aria-label={item.label}
      {...getToggleState(item.isActive)}
      hitSlop={2}
      onPress={() => onPress(item)}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={[styles.button, getPressableStyle(), getLook(item.isActive, isHover), style]}
    >
      <TouchMargin size={3} />
      <Label type="medium-1" color={item.isActive ? text.white : text.neutral.secondary}>
        {item.label}
      </Label>
    </Pressable>
  );
};

/**
 * The size is fixed, so labels have to be very short.
 */
const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    marginVertical: Tokens.spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: Tokens.radius.xs,
  },
});
