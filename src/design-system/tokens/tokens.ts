import { fontTokens } from '@/design-system/typography/fontTokens';
import { colorTokens } from './colorTokens';
import { shadowTokens } from './shadowTokens';

const spacing = {
  xxs: 2,
  xs: 4,
  sm: 8,
  md: 12,
  lg: 16,
  xl: 20,
  xxl: 24,
  '3xl': 32,
  '4xl': 40,
  '5xl': 48,
  '6xl': 64,
  '7xl': 80,
  '8xl': 120,
  '9xl': 160,
} as const;

const radius = {
  xxs: 2,
  xs: 4,
  sm: 8,
  md: 12,
  lg: 16,
  xl: 20,
  xxl: 24,
  '3xl': 32,
  '4xl': 40,
  /** Ends that are half circles whatever the height. */
  rounded: 999,
} as const;

/** `pressable`: the least height of what a finger has to hit. */
const size = { pressable: 44, icon: { xs: 16, sm: 18, md: 20, lg: 24, xl: 32 } } as const;

/** Colours by role and state, type, and the steps of space, size, corner and shadow. */
export const Tokens = {
  color: colorTokens,
  font: fontTokens,
  spacing,
  size,
  radius,
  shadow: shadowTokens,
} as const;

export type SpacingStep = keyof typeof spacing;
/** The three sizes in which the controls come. */
export type ControlSize = 'large' | 'medium' | 'small';
