/*
 * Works out the colours of a button from its variant, its optional own colours and whether it is
 * disabled. Two functions do this for two families of buttons, sharing the base colour and the
 * hover colour but differing in disabled greys and borders. The result is plain data that the
 * button components draw without knowing the variant.
 */
import { alpha, darken } from '@/design-system/design/colorRules';
import { colors } from './tokens';

export type EarlierVariant = 'primary' | 'secondary' | 'link';
export type EarlierSize = 'big' | 'medium' | 'small';

interface LookInput {
  readonly variant: EarlierVariant;
  readonly color?: string;
  readonly secondaryColor: string;
  readonly borderColor?: string;
  readonly isDisabled: boolean;
}

export interface ButtonLook {
  readonly backgroundColor: string;
  readonly contentColor: string;
  readonly borderColor?: string;
  readonly hoverColor: string;
}

/**
 * The keyword 'transparent' stands for black at zero alpha; this is white at zero alpha, so
 * blending it with another colour does not darken on the way.
 */
const TRANSPARENT_WHITE = 'rgba(255, 255, 255, 0)';

/**
 * Without a colour, secondary falls back to the near-black neutral, and primary and link to
 * purple.
 */
const resolveColor = ({ color, variant }: LookInput): string =>
  color ?? (variant === 'secondary' ? colors.neutral.$100 : colors.purple.$60);

/**
 * Takes no account of isDisabled; RawButton turns hover off instead.
 */
const getHoverColor = (input: LookInput): string =>
  input.variant === 'primary' ? darken(resolveColor(input), 1) : alpha(resolveColor(input), 0.12);

export const getAppLook = (input: LookInput): ButtonLook => {
  const color = resolveColor(input);
  const hoverColor = getHoverColor(input);
  if (input.variant === 'primary')
    return {
      backgroundColor: input.isDisabled ? colors.neutral.$30 : color,
      contentColor: input.secondaryColor,
      hoverColor,
    };
  const contentColor = input.isDisabled ? colors.neutral.$30 : color;
  // The border repeats the content colour, so both turn grey together when disabled. A borderColor
  // in the input is not read here.
  return input.variant === 'secondary'
    ? { backgroundColor: TRANSPARENT_WHITE, contentColor, borderColor: contentColor, hoverColor }
    : { backgroundColor: 'transparent', contentColor, hoverColor };
};

export const getBackOfficeLook = (input: LookInput, secondaryBackground: string): ButtonLook => {
  const color = resolveColor(input);
  const hoverColor = getHoverColor(input);
  const contentColor = input.isDisabled ? colors.neutral.$40 : color;
  if (input.variant === 'primary')
    return {
      backgroundColor: input.isDisabled ? colors.neutral.$00 : color,
      contentColor: input.isDisabled ? colors.neutral.$40 : input.secondaryColor,
      hoverColor,
    };
  // Unlike the app look, the border stays the same when disabled; only the content turns grey.
  return input.variant === 'secondary'
    ? {
        backgroundColor: secondaryBackground,
        contentColor,
        borderColor: input.borderColor ?? colors.neutral.$40,
        hoverColor,
      }
    : { backgroundColor: 'transparent', contentColor, hoverColor };
};

export { TRANSPARENT_WHITE };
