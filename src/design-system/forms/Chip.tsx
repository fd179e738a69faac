/*
 * Draws a pressable pill with a label and optional icons, coloured by variant, selection, hover
 * and disabled state. One function turns those four into a fill, a border and an ink colour, and
 * the component lays them out. The outer Pressable gives the touch area and the inner view is the
 * visible pill, so the pill can be lower than the area that takes the press. Selection belongs to
 * the owner; only hover is kept here.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ContrastEdge } from '@/design-system/accessibility/ContrastEdge';
import { getToggleState } from '@/design-system/accessibility/toggleState';
import type { ColorInput } from '@/design-system/design/colorRules';
import { useHover } from '@/design-system/hooks/useHover';
import type { IconComponent, IconProps } from '@/design-system/icons/types';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Colors } from '@/design-system/tokens/colors';
import { Tokens } from '@/design-system/tokens/tokens';
import { Label } from '@/design-system/typography/Label';

const { background, border, text, icon } = Tokens.color;

/**
 * The keys are also the allowed values of the size prop, so a new row extends it. The const
 * assertion keeps type as an exact string and not just any string.
 */
const SIZES = {
  small: { type: 'medium-2', minHeight: 32, icon: Tokens.size.icon.xs },
  medium: { type: 'medium-1', minHeight: 40, icon: Tokens.size.icon.md },
} as const;

export interface ChipProps {
  /**
   * Also the name for screen readers when accessibilityLabel is missing, so a chip with icons
   * alone needs that label.
   */
  readonly children?: string;
  /** "client" paints the chip in its colour, anything else in neutral tones. */
  readonly variant?: 'client' | 'neutral';
  /**
   * Read only for the client variant while the chip is enabled; Chip fills in a neutral default,
   * so the client tokens get a colour even when none is passed.
   */
  readonly color?: ColorInput;
  readonly size?: keyof typeof SIZES;
  readonly isSelected?: boolean;
  readonly isDisabled?: boolean;
  readonly onPress?: () => void;
  readonly IconLeft?: IconComponent;
  readonly IconRight?: IconComponent;
  readonly iconLeftStyle?: StyleProp<ViewStyle>;
  readonly iconRightStyle?: StyleProp<ViewStyle>;
  readonly iconLeftWeight?: IconProps['weight'];
  readonly iconRightWeight?: IconProps['weight'];
  /** Laid over the pill. */
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly accessibilityLabel?: string;
}

/**
 * Checks run in order: disabled, then selected, then the plain state. A missing isSelected counts
 * as not selected.
 */
const getChipColors = ({ variant, color, isSelected, isDisabled }: ChipProps, isHovered: boolean) => {
  // Variant, colour and hover play no part once disabled. Selection still shows, as a filled pill
  // without a visible border against a white one with a border.
  if (isDisabled) {
    return {
      fill: isSelected ? background.disabled : background.white,
      border: isSelected ? 'transparent' : border.disabled,
      ink: text.disabled,
    };
  }
  const isClient = variant === 'client';
  if (isSelected) {
    const { solid } = isClient ? background.client(color) : background.neutral;
    // The border turns transparent instead of going away, since its width of 1 is part of the
    // layout and the pill would change size on selection. Hover changes the colour in this state
    // only.
    return { fill: isHovered ? solid.hover : solid.default, border: 'transparent', ink: text.white };
  }
  // The ink comes from the icon tokens but colours the label as well, so the text matches its
  // icons.
  return {
    fill: background.white,
    border: (isClient ? border.client(color) : border.neutral).primary,
    ink: (isClient ? icon.client(color) : icon.neutral).primary,
  };
};

/** A pill that is on or off. It shows `isSelected` as it is given; the owner changes it in `onPress`. */
export const Chip = ({
  children,
  variant,
  color = Colors.neutral[100],
  size = 'small',
  isSelected,
  isDisabled = false,
  onPress,
  IconLeft,
  IconRight,
  iconLeftStyle,
  iconRightStyle,
  iconLeftWeight = 'regular',
  iconRightWeight = 'regular',
  containerStyle,
  accessibilityLabel,
}: ChipProps) => {
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  // Receives the values after their defaults are applied, so isDisabled is a real boolean and
  // color is set.
  const colors = getChipColors({ variant, color, isSelected, isDisabled }, isHover);
  const { type, minHeight, icon: iconSize } = SIZES[size];
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel ?? children}
      {...getToggleState(isSelected)}
      disabled={isDisabled}
      onPress={onPress}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={({ pressed }) => [styles.touchArea, getPressableStyle(isDisabled), pressed && styles.pressed]}
    >
      <View
        style={[
          styles.pill,
          { minHeight, backgroundColor: colors.fill, borderColor: colors.border },
          containerStyle,
        ]}
      >
        {isSelected && <ContrastEdge radius={Tokens.radius.rounded} />}
        {IconLeft && (
          <IconLeft
            size={iconSize}
            color={colors.ink}
            weight={iconLeftWeight}
            style={[styles.iconLeft, iconLeftStyle]}
          />
        )}
        <Label type={type} color={colors.ink} style={styles.text}>
          {children}
        </Label>
        {IconRight && (
          <IconRight
            size={iconSize}
            color={colors.ink}
            weight={iconRightWeight}
            style={[styles.iconRight, iconRightStyle]}
          />
        )}
      </View>
    </Pressable>
  );
};

/**
 * The touch area has its own minimum height and centres the pill, which is at least 32 or 40 high
 * and can grow. Pressed comes last in the Pressable's list, so its opacity wins over the one
 * before it. The icon margins use start and end, so they swap sides in right-to-left layouts, and
 * flexShrink lets a long label give way to the icons.
 */
const styles = StyleSheet.create({
  touchArea: {
    minHeight: Tokens.size.pressable,
    justifyContent: 'center',
    borderRadius: Tokens.radius.rounded,
  },
  pressed: { opacity: 0.6 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Tokens.spacing.md,
    borderWidth: 1,
    borderRadius: Tokens.radius.rounded,
  },
  text: { flexShrink: 1 },
  iconLeft: { marginEnd: Tokens.spacing.xs },
  iconRight: { marginStart: Tokens.spacing.xs },
});
