/*
 * Translates a back-office variant into a look and a palette for getButtonLook, with the default
 * tone taking a fixed palette instead of a client's colour.
 */
import { Tokens } from '@/design-system/tokens/tokens';
import { type ButtonLook, backOfficePalette, getButtonLook, getTonePalette } from './buttonLooks';

type BackOfficeTone = 'default' | 'success' | 'danger' | 'ai';
export type BackOfficeButtonVariant = `${ButtonLook}-${BackOfficeTone}`;

const { background, border } = Tokens.color;

/**
 * The secondary box keeps its border when disabled and only changes its colour, as no width is set
 * here.
 */
const disabledStyles = {
  primary: { backgroundColor: background.disabled },
  secondary: { backgroundColor: background.white, borderColor: border.disabled },
  ghost: { backgroundColor: 'transparent' },
};

export const getBackOfficeButtonLook = (variant: BackOfficeButtonVariant, isDisabled?: boolean) => {
  const [look, tone] = variant.split('-') as [ButtonLook, BackOfficeTone];
  const palette = tone === 'default' ? backOfficePalette : getTonePalette(tone);
  return getButtonLook({ look, palette, isDisabled, disabledStyles });
};
