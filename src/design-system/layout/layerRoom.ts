import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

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

export const LAYER_MARGIN = 8;

const moveInside = (start: number, length: number, room: number): number =>
  Math.max(LAYER_MARGIN, Math.min(start, room - length - LAYER_MARGIN));

/** The nearest place at which all of something can be seen. */
export const keepInLayer = ({ left, top }: Place, size: Size, layer: Size): Place => ({
  left: moveInside(left, size.width, layer.width),
  top: moveInside(top, size.height, layer.height),
});
