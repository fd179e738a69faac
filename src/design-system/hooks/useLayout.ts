import { useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

const NOT_LAID_OUT: LayoutRectangle = { x: 0, y: 0, width: 0, height: 0 };

/** The last layout of the view that takes `onLayout`. */
export const useLayout = () => {
  const [layout, setLayout] = useState(NOT_LAID_OUT);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setLayout(nativeEvent.layout);
  return { layout, onLayout };
};
