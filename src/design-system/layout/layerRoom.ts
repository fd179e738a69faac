import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';

interface Size {
  readonly width: number;
  readonly height: number;
}

interface Place {
  readonly left: number;
  readonly top: number;
}

/** The layer above the screens covers the safe area. */
export const useLayerSize = (): Size => {
  const { width, height } = useWindowDimensions();
  const { left, right, top, bottom } = useSafeAreaInsets();
  return { width: width - left - right, height: height - top - bottom };
};

/** With letters of the usual size. Title, a field and two buttons need that much. */
const LOW = 360;

/** The keyboard, large letters or a phone held sideways leave no room for buttons that stay in sight. */
export const useIsLayerLow = (): boolean => {
  const { fontScale } = useWindowDimensions();
  const { height } = useLayerSize();
  return height - useKeyboardRoom() < LOW * fontScale;
};

/**
 * Somebody types, and little room is left: what stands around a search makes way for what is found. Put the keyboard
 * away when something has been chosen, so that it can be confirmed.
 */
export const useIsKeyboardCrowding = (): boolean => {
  const isLow = useIsLayerLow();
  return useKeyboardRoom() > 0 && isLow;
};

export const LAYER_MARGIN = 8;

const moveInside = (start: number, length: number, room: number): number =>
  Math.max(LAYER_MARGIN, Math.min(start, room - length - LAYER_MARGIN));

/** The nearest place at which all of something can be seen. */
export const keepInLayer = ({ left, top }: Place, size: Size, layer: Size): Place => ({
  left: moveInside(left, size.width, layer.width),
  top: moveInside(top, size.height, layer.height),
});
