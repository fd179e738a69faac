import { Dimensions } from 'react-native';

export interface WindowDimensions {
  /** Logical pixels. */
  readonly width: number;
  readonly height: number;
  /** Physical pixels for each logical one. */
  readonly scale: number;
  /** Text size that the user chose on the device; 1 is the standard. */
  readonly fontScale: number;
}

export const getWindowSize = (): WindowDimensions => Dimensions.get('window');

export const subscribeToWindowSize = (listener: () => void): (() => void) => {
  const subscription = Dimensions.addEventListener('change', listener);
  return () => subscription.remove();
};
