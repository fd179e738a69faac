import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Calls `onPressOutside` for each press that lands outside all the views, while it is active. */
export type UsePressOutside = (
  views: readonly RefObject<View | null>[],
  onPressOutside: () => void,
  isActive: boolean,
) => void;
