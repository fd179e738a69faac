import { useWindowDimensions } from 'react-native';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';

const LOW_HEIGHT = 500;

/** A phone on its side has room for the form and little else. */
export const useIsLowWindow = (): boolean => useWindowDimensions().height < LOW_HEIGHT;

/** Pictures give way to the keyboard, and stay away where the window is low. */
export const useHasRoomForPictures = (): boolean => {
  const isLow = useIsLowWindow();
  return !useKeyboardStatus() && !isLow;
};
