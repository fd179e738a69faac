import { type RefObject, useEffect, useState } from 'react';
import { Platform, type View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Tokens } from '@/design-system/tokens/tokens';
import { getWindowSize } from '@/platform/windowSize/windowSize';

interface FieldBox {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

const GAP = Tokens.spacing.xs;

/**
 * Where a list belongs to a field, in the layer above the screens: below it, or above it where there is more room.
 * Measured at every opening, and again when the page moves under the open list.
 */
export const useDropdownPlace = (
  field: RefObject<View | null>,
  isOpen: boolean,
  listHeight: number,
): ViewStyle | undefined => {
  const [box, setBox] = useState<FieldBox>();
  const insets = useSafeAreaInsets();

  useEffect(() => {
    if (!isOpen) return;
    const measure = () =>
      field.current?.measureInWindow((left, top, width, height) => setBox({ left, top, width, height }));
    measure();
    if (Platform.OS === 'web') {
      window.addEventListener('resize', measure, true);
      window.addEventListener('scroll', measure, true);
    }
    return () => {
      setBox(undefined);
      if (Platform.OS === 'web') {
        window.removeEventListener('resize', measure, true);
        window.removeEventListener('scroll', measure, true);
      }
    };
  }, [field, isOpen]);

  if (!box) return undefined;
  const { height: windowHeight } = getWindowSize();
  const bottom = box.top + box.height;
  const roomBelow = windowHeight - insets.bottom - bottom - GAP;
  const roomAbove = box.top - insets.top - GAP;
  const isAbove = roomBelow < listHeight && roomAbove > roomBelow;
  return {
    position: 'absolute',
    left: box.left - insets.left,
    width: box.width,
    maxHeight: isAbove ? roomAbove : roomBelow,
    ...(isAbove
      ? { bottom: windowHeight - insets.bottom - box.top + GAP }
      : { top: bottom + GAP - insets.top }),
  };
};
