/*
 * Defines constant colours, spacings, radii, border width and easing curves, and passes the shadow
 * tokens on under another name. The palettes are written as space-separated hex strings and
 * expanded into objects once, when the module loads. The position of a value in its string decides
 * which step it gets.
 */
import { Easing, Platform } from 'react-native';
import { shadowTokens } from '@/design-system/tokens/shadowTokens';

// The first set of tokens. Many screens still take them; they never follow the organisation's design.

const scale = <Step extends string>(
  steps: readonly Step[],
  values: string,
): Readonly<Record<Step, string>> => {
  // Values pair with steps by index: in the neutral string the fourth value, ADACB7, becomes $30.
  // The cast hides a wrong count from the type checker; a missing value would give '#undefined'
  // and an extra one would be dropped.
  const colors = values.split(' ');
  return Object.fromEntries(steps.map((step, index) => [step, `#${colors[index]}`])) as Record<Step, string>;
};

const HUE_STEPS = ['$00', '$20', '$40', '$60', '$80', '$100'] as const;
const NEUTRAL_STEPS = ['$00', '$10', '$20', '$30', '$40', '$50', '$60', '$70', '$80', '$90', '$100'] as const;
const STATE_STEPS = ['normal', 'dark', 'light'] as const;

const hue = (values: string) => scale(HUE_STEPS, values);
/**
 * The order is normal, dark, light, not light to dark as in the hues. error, info, warning and
 * success repeat steps $60, $100 and $00 of red, cyan, yellow and green, so a change to one has to
 * be copied to the other.
 */
const state = (values: string) => scale(STATE_STEPS, values);

export const colors = {
  white: { normal: '#FFFFFF' },
  black: { normal: '#000000' },
  cyan: hue('E8F5F9 DCF1F5 B7E1EB 189FBE 168FAB 137F98'),
  purple: hue('E7E6ED DBD9E4 B4B1C6 3B3B8D 1D1D6D 0A023A'),
  yellow: hue('FCF5EF FBF0E7 F7E1CC E49D5C CD8D53 B67E4A'),
  red: hue('F9E8ED F6DDE4 ECB8C8 C21A4C AF1744 9B153D'),
  green: hue('E7F8F2 DBF4EC B5E9D8 0FB781 0EA574 0C9267'),
  neutral: scale(
    NEUTRAL_STEPS,
    'F1F0F2 DAD9DF C4C3CB ADACB7 9795A3 807E90 6A677C 535068 3B3657 272241 100B2D',
  ),
  background: state('F8F8F8 EBE8E5 F9F7F4'),
  error: state('C21A4C 9B153D F9E8ED'),
  info: state('189FBE 137F98 E8F5F9'),
  warning: state('E49D5C B67E4A FCF5EF'),
  success: state('0FB781 0C9267 E7F8F2'),
  ai: state('A02795 661A60 F6EAF5'),
} as const;

/**
 * Four per step up to $8; $9 jumps to 40.
 */
export const spacing = { $1: 4, $2: 8, $3: 12, $4: 16, $5: 20, $6: 24, $7: 28, $8: 32, $9: 40 } as const;

export const radius = {
  $100: 4,
  $200: 8,
  $300: 12,
  $400: 16,
  $500: 20,
  $600: 24,
  $700: 32,
  $800: 48,
} as const;

export const borderWidth = { thin: Platform.OS === 'ios' ? 1 : 0.7 } as const;

export const easings = {
  easeInOut: Easing.bezier(0.8, 0, 0.15, 1),
  snapEase: Easing.bezier(0.7, 0, 0.3, 1),
} as const;

export { shadowTokens as shadows };
