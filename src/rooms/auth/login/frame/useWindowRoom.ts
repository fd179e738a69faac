import { useWindowDimensions } from 'react-native';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { ACCESSIBILITY_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';

const LOW_HEIGHT = 500;
/** The rules of a new password stand between its field and the button, which must stay in sight. */
export const HEIGHT_WITH_RULES = 740;
/** A usual one. Its own height comes too late: the page would jump twice. */
const KEYBOARD_HEIGHT = 260;

/** A phone on its side. */
export const useIsFlatWindow = (): boolean => useWindowDimensions().height < LOW_HEIGHT;

/** A phone on its side, or a small one with its keyboard or with large letters, has room for the form and little else. */
export const useIsLowWindow = (lowHeight = LOW_HEIGHT): boolean => {
  const { height, fontScale } = useWindowDimensions();
  const room = height - (useKeyboardStatus() ? KEYBOARD_HEIGHT : 0);
  return room / Math.min(fontScale, ACCESSIBILITY_MAX_FONT_MULTIPLIER) < lowHeight;
};

/** Pictures give way to the keyboard, and stay away where the window is low. */
export const useHasRoomForPictures = (lowHeight?: number): boolean => {
  const isLow = useIsLowWindow(lowHeight);
  return !useKeyboardStatus() && !isLow;
};
