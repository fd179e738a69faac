import { type RefObject, useEffect, useState } from 'react';
import { Platform, type ViewInstance } from 'react-native';
import { subscribeToWindowSize } from '@/platform/windowSize/windowSize';

interface MeasuredLayout {
  readonly width: number;
  readonly height: number;
  readonly left: number;
  readonly top: number;
}

const NOWHERE: MeasuredLayout = { width: 0, height: 0, left: 0, top: 0 };

/** Where a view lies in its parent, so that something can be placed beside it, and how to measure it again. */
export const useLayoutMeasure = (
  view: RefObject<ViewInstance | null>,
): readonly [MeasuredLayout, () => void] => {
  const [layout, setLayout] = useState(NOWHERE);
  const measure = () => {
    view.current?.measure((left, top, width, height) => setLayout({ width, height, left, top }));
  };

  useEffect(() => {
    const measureAgain = () => {
      view.current?.measure((left, top, width, height) => setLayout({ width, height, left, top }));
    };
    measureAgain();
    return Platform.OS === 'web' ? subscribeToWindowSize(measureAgain) : undefined;
  }, [view]);

  return [layout, measure];
};
