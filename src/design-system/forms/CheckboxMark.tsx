/*
 * Draws a checkbox as a square box with a tick or a dash, inside a slightly larger halo that shows
 * hover. Fill, border and glyph are worked out from the props on each render, and nothing is
 * stored. Disabled comes first in each of these choices, and checked comes before intermediate.
 */
import { StyleSheet, View } from 'react-native';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { MinusIcon } from '@/design-system/icons/general/MinusIcon';
import { Colors } from '@/design-system/tokens/colors';
import { type ControlSize, Tokens } from '@/design-system/tokens/tokens';

/**
 * The halo is 2 larger than the box, so it shows 1 on each side. The glyph has to fit inside the
 * 1.5 border: a medium box of 20 leaves 17 for its 16. The satisfies clause makes a missing size a
 * type error and still keeps the exact numbers.
 */
const SIZES = {
  large: { halo: 26, box: 24, glyph: 20 },
  medium: { halo: 22, box: 20, glyph: 16 },
  small: { halo: 20, box: 18, glyph: 12 },
} as const satisfies Record<ControlSize, unknown>;

const { background, border, icon } = Tokens.color;

export interface CheckboxMarkProps {
  readonly size?: ControlSize;
  readonly checked?: boolean;
  /** Some of what the box stands for is chosen. */
  readonly intermediate?: boolean;
  readonly isDisabled?: boolean;
  readonly hasError?: boolean;
  readonly isHovered?: boolean;
  /** Of a chosen box, where it is the organisation's own. */
  readonly color?: string;
}

const getFill = ({ isDisabled, checked, intermediate, color }: CheckboxMarkProps): string => {
  // Returns before the colour is looked at, so a disabled box looks the same whether or not it has
  // its own colour.
  if (isDisabled) return background.disabled;
  // An empty box stays white even when a colour is given.
  return checked || intermediate ? (color ?? background.neutral.solid.default) : background.white;
};

const getBorder = ({ isDisabled, hasError, color }: CheckboxMarkProps): string => {
  if (isDisabled) return border.disabled;
  // An error outranks the given colour. That colour also applies to the border of an empty box,
  // unlike the fill.
  return hasError ? border.danger.secondary : (color ?? border.neutral.secondary);
};

/** The drawn box alone. What holds it takes the press and tells screen readers. */
export const CheckboxMark = (props: CheckboxMarkProps) => {
  // The whole props object is kept because getFill and getBorder each pick what they need from it.
  const { size = 'medium', checked, intermediate, isDisabled, isHovered } = props;
  const { halo, box, glyph } = SIZES[size];
  // A disabled box that is checked still shows its glyph, only in another colour.
  const glyphColor = isDisabled ? icon.disabled : icon.white;
  return (
    <View style={[styles.halo, { width: halo, height: halo }, isHovered && styles.hovered]}>
      <View
        style={[
          styles.box,
          { width: box, height: box, backgroundColor: getFill(props), borderColor: getBorder(props) },
        ]}
      >
        {checked && <CheckIcon size={glyph} color={glyphColor} />}
        {!checked && intermediate && <MinusIcon size={glyph} color={glyphColor} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  halo: { alignItems: 'center', justifyContent: 'center', borderRadius: Tokens.radius.xs },
  hovered: { backgroundColor: Colors.opacity[300] },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Tokens.radius.xs,
    borderWidth: 1.5,
  },
});
