/*
 * Draws the minus or plus button that stands at one side of a number field. `type` decides the
 * sign, the spoken name, the rounded corners and the word handed to `onPress`, so one handler can
 * serve both buttons. The button does no counting.
 */
import { Pressable, StyleSheet } from 'react-native';
import { TouchMargin } from '@/design-system/base/TouchMargin';
import { useHover } from '@/design-system/hooks/useHover';
import { MinusIcon } from '@/design-system/icons/general/MinusIcon';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';
import { QUANTITY_SIZES } from './sizes';

const { background, border, icon } = Tokens.color;

/**
 * These words are also keys of `styles` below, so a new kind of change needs a style of the same
 * name.
 */
export type QuantityChange = 'decrement' | 'increment';

interface QuantityButtonProps {
  readonly type: QuantityChange;
  readonly onPress?: (type: QuantityChange) => void;
  readonly size: ControlSize;
  readonly isDisabled?: boolean;
}

const BORDER = 1;

/** One end of the quantity selector. The signs are names that every language reads out. */
export const QuantityButton = ({ type, onPress, size, isDisabled = false }: QuantityButtonProps) => {
  // Hovering is switched off for a disabled button, which keeps its look still under the mouse.
  const { isHover, onMouseEnter, onMouseLeave } = useHover({ disableHover: isDisabled });
  const { side, icon: iconSize } = QUANTITY_SIZES[size];
  const Icon = type === 'decrement' ? MinusIcon : PlusIcon;
  // Widens the touch area to the common pressable size: if that were 44 and the side 32, each edge
  // would gain 6. A side that is already larger gives 0, never a negative margin.
  const margin = Math.max(0, (Tokens.size.pressable - side) / 2);
  // Later styles win, so pressed covers hovered and disabled covers both. `TouchMargin` is a child
  // and sits inside the border, so it needs the border's width on top of the margin.
  return (
    <Pressable
      role="button"
      aria-label={type === 'decrement' ? '−' : '+'}
      disabled={isDisabled}
      hitSlop={margin}
      onPress={() => onPress?.(type)}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={({ pressed }) => [
        styles.button,
        styles[type],
        { width: side, height: side },
        getPressableStyle(isDisabled),
        isHover && styles.hovered,
        pressed && styles.pressed,
        isDisabled && styles.disabled,
      ]}
    >
      <TouchMargin size={margin + BORDER} />
      <Icon size={iconSize} color={isDisabled ? icon.disabled : icon.neutral.secondary} />
    </Pressable>
  );
};

/**
 * Each button leaves out the border on its inner side, where the number field draws its own. Start
 * and end follow the reading direction, so the round corners stay on the outside.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: BORDER,
    borderColor: border.field,
    backgroundColor: background.white,
  },
  decrement: {
    borderEndWidth: 0,
    borderTopStartRadius: Tokens.radius.sm,
    borderBottomStartRadius: Tokens.radius.sm,
  },
  increment: {
    borderStartWidth: 0,
    borderTopEndRadius: Tokens.radius.sm,
    borderBottomEndRadius: Tokens.radius.sm,
  },
  hovered: { backgroundColor: background.neutral.default },
  pressed: { backgroundColor: background.neutral.pressed },
  disabled: { backgroundColor: background.disabled },
});
