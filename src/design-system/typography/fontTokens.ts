import { useSyncExternalStore } from 'react';
import { Platform } from 'react-native';
import { getLanguage } from '@/i18n/translator';
import { getWindowSize, subscribeToWindowSize } from '@/platform/windowSize/windowSize';

const size = {
  100: 12,
  200: 14,
  300: 16,
  400: 18,
  500: 24,
  600: 28,
  700: 32,
  800: 42,
  900: 48,
} as const;

const weight = {
  light: '300',
  regular: '400',
  medium: '500',
  semibold: '600',
  bold: '700',
  extrabold: '800',
  black: '900',
} as const;

const family: { readonly inter: string | undefined; readonly raleway: string | undefined } = {
  // The system's own type on phones. In the browser it stands in until the font is here, and for other scripts.
  inter: Platform.OS === 'web' ? 'Inter, System' : undefined,
  raleway: undefined,
};

/** The user's text size from which texts may take more lines and controls more height. */
export const ACCESSIBILITY_MIN_FONT_MULTIPLIER = 1.3;
/** Beyond this factor texts don't grow: the layouts would break. */
export const ACCESSIBILITY_MAX_FONT_MULTIPLIER = 2;

/** Words in bars and marks that can't grow themselves grow no further. */
export const BAR_MAX_FONT_MULTIPLIER = 1.3;

export const getLineHeight = (fontSize: number) => ({
  heading: fontSize * 1.2,
  subtitle: fontSize * 1.2,
  body: fontSize * 1.5,
  label: fontSize * 1.2,
});

export const isLargeFontSizeEnabled = (): boolean =>
  Math.round(getWindowSize().fontScale * 10) / 10 >= ACCESSIBILITY_MIN_FONT_MULTIPLIER;

export const useIsLargeFontSizeEnabled = (): boolean =>
  useSyncExternalStore(subscribeToWindowSize, isLargeFontSizeEnabled, isLargeFontSizeEnabled);

const RIGHT_TO_LEFT_LANGUAGES: ReadonlySet<string | undefined> = new Set(['ar', 'fa', 'he', 'ur']);

/** The way in which the interface language is written. */
export const getDirection = (): 'ltr' | 'rtl' =>
  RIGHT_TO_LEFT_LANGUAGES.has(getLanguage().split('-')[0]) ? 'rtl' : 'ltr';

export const isRTL = (): boolean => getDirection() === 'rtl';
export const isLTR = (): boolean => getDirection() === 'ltr';

export const fontTokens = {
  size,
  weight,
  family,
  getLineHeight,
  ACCESSIBILITY_MIN_FONT_MULTIPLIER,
  ACCESSIBILITY_MAX_FONT_MULTIPLIER,
  isLargeFontSizeEnabled,
  useIsLargeFontSizeEnabled,
  getDirection,
  isRTL,
  isLTR,
} as const;
