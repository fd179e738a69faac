/*
 * Translates a learner app variant into a look and a palette for getButtonLook.
 */
import type { ColorInput } from '@/design-system/design/colorRules';
import { Tokens } from '@/design-system/tokens/tokens';
import { type ButtonLook, getButtonLook, getClientPalette, getTonePalette } from './buttonLooks';

type AppTone = 'default' | 'success' | 'danger';
export type AppButtonVariant = `${ButtonLook}-${AppTone}`;

/**
 * Applied after the look's own styles, so the zero width also removes the border of a secondary
 * button.
 */
const greyed = { backgroundColor: Tokens.color.background.disabled, borderWidth: 0 };
const disabledStyles = {
  primary: greyed,
  secondary: greyed,
  ghost: { backgroundColor: 'transparent', borderWidth: 0 },
};

export const getAppButtonLook = (variant: AppButtonVariant, color: ColorInput, isDisabled?: boolean) => {
  // "secondary-danger" splits into "secondary" and "danger"; a hyphen inside a name would break
  // this.
  const [look, tone] = variant.split('-') as [ButtonLook, AppTone];
  // The given colour counts only for the default tone.
  const palette = tone === 'default' ? getClientPalette(color) : getTonePalette(tone);
  return getButtonLook({ look, palette, isDisabled, disabledStyles });
};
