import { type RefObject, useEffect, useState } from 'react';
import { Platform, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export interface WindowBox {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

/**
 * Where a view lies in the layer above the screens, for what is drawn there beside it. Measured whenever `isNeeded`
 * turns true, and again when the page moves under it, or when `layout` says that the view has another size.
 */
export const useWindowBox = (
  view: RefObject<ViewInstance | null>,
  isNeeded: boolean,
  layout?: string,
): WindowBox | undefined => {
  const [box, setBox] = useState<WindowBox>();
  const insets = useSafeAreaInsets();

  useEffect(() => (isNeeded ? () => setBox(undefined) : undefined), [isNeeded]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: in another layout the view may lie elsewhere.
  useEffect(() => {
    if (!isNeeded) return;
    let isActive = true;
    const measure = () =>
      view.current?.measureInWindow((left, top, width, height) => {
        // The answer may come when what it was for has closed again.
        if (isActive) setBox({ left, top, width, height });
      });
    measure();
    if (Platform.OS === 'web') {
      window.addEventListener('resize', measure, true);
      window.addEventListener('scroll', measure, true);
    }
    return () => {
      isActive = false;
      if (Platform.OS === 'web') {
        window.removeEventListener('resize', measure, true);
        window.removeEventListener('scroll', measure, true);
      }
    };
  }, [view, isNeeded, layout]);

  // The layer begins where the safe area does.
  return box && { ...box, left: box.left - insets.left, top: box.top - insets.top };
};
