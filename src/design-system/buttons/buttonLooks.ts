import { StyleSheet, type ViewStyle } from 'react-native';
import { alpha, type ColorInput, isContrastRatioAcceptable } from '@/design-system/design/colorRules';
import { Tokens } from '@/design-system/tokens/tokens';
import type { ButtonState } from './types';

export type ButtonLook = 'primary' | 'secondary' | 'ghost';
type FixedTone = 'success' | 'danger' | 'ai';

interface StateColors {
  readonly default: string;
  readonly hover: string;
  readonly pressed: string;
}

/** The colours of a tone: its full fill, its pale fill, and what is drawn on nothing. */
interface TonePalette {
  readonly solid: StateColors;
  readonly pale: StateColors;
  readonly ink: string;
  readonly border: string;
}

const { background, border, text } = Tokens.color;

export const getTonePalette = (tone: FixedTone): TonePalette => ({
  solid: background[tone].solid,
  pale: background[tone],
  ink: text[tone].secondary,
  border: border[tone].secondary,
});

const SEEN_ON_FILL = 3;

/** An organisation's own colour, or any other that a screen gives. */
export const getClientPalette = (color: ColorInput): TonePalette => {
  const client = background.client(color);
  const ink = text.client(color).secondary;
  // What is drawn in white stands on a dark ground, which must shine through.
  const isPaleItself = !isContrastRatioAcceptable(ink, client.hover, SEEN_ON_FILL);
  return {
    solid: client.solid,
    pale: isPaleItself ? { ...client, hover: alpha(ink, 0.15), pressed: alpha(ink, 0.25) } : client,
    ink,
    border: border.client(color).secondary,
  };
};

export const backOfficePalette: TonePalette = {
  solid: background.brand.solid,
  pale: background.neutral,
  ink: text.neutral.primary,
  border: border.neutral.tertiary,
};

const pickState = (colors: StateColors, { isHovered, isPressed }: ButtonState): string => {
  if (isPressed) return colors.pressed;
  return isHovered ? colors.hover : colors.default;
};

interface LookOptions {
  readonly look: ButtonLook;
  readonly palette: TonePalette;
  readonly isDisabled?: boolean;
  /** The greyed box, which differs between the two families of buttons. */
  readonly disabledStyles: Readonly<Record<ButtonLook, ViewStyle>>;
}

/** The colour of text and icons, and the style of the box in each state. */
export const getButtonLook = ({ look, palette, isDisabled, disabledStyles }: LookOptions) => {
  const isFilled = look === 'primary';
  const restingInk = isFilled ? text.white : palette.ink;
  const fills = isFilled ? palette.solid : { ...palette.pale, default: 'transparent' };
  return {
    ink: isDisabled ? text.disabled : restingInk,
    getBoxStyle: (state: ButtonState): ViewStyle[] => [
      styles.box,
      { backgroundColor: pickState(fills, state) },
      look === 'secondary' ? { borderWidth: 1, borderColor: palette.border } : {},
      isDisabled ? disabledStyles[look] : {},
    ],
  };
};

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
