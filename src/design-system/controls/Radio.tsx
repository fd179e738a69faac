/*
 * Draws a round choice with optional texts beside it, the whole row being one pressable. Nothing
 * is stored: a press calls `onPress`, and the dot appears when `checked` comes back true. The
 * circle sits in a slightly larger halo that is coloured on hover, and the texts are left to
 * `FormField`, which is mounted only if there is something to show.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FormField, type FormFieldTexts } from '@/design-system/forms/FormField';
import { useHover } from '@/design-system/hooks/useHover';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Colors } from '@/design-system/tokens/colors';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';

const { background, border } = Tokens.color;

/**
 * Diameters from the outside in: halo, circle, dot. A large circle of 24 loses 3 to its border, so
 * a dot of 16 has 2.5 free on each side. `satisfies` makes the compiler demand an entry for each
 * control size.
 */
const SIZES = {
  large: { circle: 24, halo: 26, dot: 16 },
  medium: { circle: 20, halo: 22, dot: 13 },
  small: { circle: 16, halo: 20, dot: 9 },
} as const satisfies Record<ControlSize, unknown>;

/**
 * `size` is taken out of the form field's props because here it sets the circle; the texts stay at
 * medium.
 */
interface RadioProps extends Omit<FormFieldTexts, 'size'> {
  readonly checked: boolean;
  readonly onPress?: () => void;
  readonly size: ControlSize;
  readonly hasError?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
  /** Needed where there is no label. */
  readonly accessibilityLabel?: string;
}

/**
 * A radius of half the side turns the square into a circle.
 */
const round = (diameter: number): ViewStyle => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
});

/** One of several choices. It shows `checked` as it is given; the owner changes it in `onPress`. */
export const Radio = ({
  checked,
  onPress,
  size,
  hasError = false,
  containerStyle,
  accessibilityLabel,
  ...fieldProps
}: RadioProps) => {
  const {
    label,
    isDisabled = false,
    helperTextLabel,
    validationMessageLabel,
    validationMessageType,
  } = fieldProps;
  // Hovering is tracked even when disabled, so the halo style below has to ask for `isDisabled`
  // itself.
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  const { circle, halo, dot } = SIZES[size];
  // A validation message counts only together with its type. Without any text the field is left
  // out, and its margin and stretch with it.
  const hasTexts = Boolean(label || helperTextLabel || (validationMessageLabel && validationMessageType));
  // `accessibilityLabel` goes before the visible label. In the circle's styles the disabled border
  // comes after the error border and hides it; a checked and disabled circle turns white again so
  // that its dot stands out. A press on a choice that is already checked still calls `onPress`.
  return (
    <Pressable
      role="radio"
      aria-checked={checked}
      aria-label={accessibilityLabel ?? label}
      disabled={isDisabled}
      onPress={onPress}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={[styles.row, getPressableStyle(isDisabled), containerStyle]}
    >
      <View style={[styles.centred, round(halo), isHover && !isDisabled && styles.hovered]}>
        <View
          style={[
            styles.centred,
            styles.circle,
            round(circle),
            hasError && styles.error,
            isDisabled && styles.disabled,
            isDisabled && checked && styles.disabledChecked,
          ]}
        >
          {checked && <View style={[styles.dot, round(dot), isDisabled && styles.disabledDot]} />}
        </View>
      </View>
      {hasTexts && <FormField {...fieldProps} size="medium" style={styles.field} />}
    </Pressable>
  );
};

/**
 * The row keeps the common touch height even when the circle is only 16 across.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: Tokens.size.pressable },
  centred: { alignItems: 'center', justifyContent: 'center' },
  hovered: { backgroundColor: Colors.opacity[300] },
  circle: { borderWidth: 1.5, borderColor: border.neutral.secondary, backgroundColor: background.white },
  error: { borderColor: border.danger.secondary },
  disabled: { borderColor: border.disabled, backgroundColor: background.disabled },
  disabledChecked: { backgroundColor: background.white },
  dot: { backgroundColor: background.neutral.solid.default },
  // The fill of a disabled box would not be seen on white.
  disabledDot: { backgroundColor: border.disabled },
  field: { flex: 1, marginStart: Tokens.spacing.sm },
});
