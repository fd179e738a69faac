import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/**
 * While it is active, calls `onPressOutside` for each press that lands outside all the views, and for the key that
 * leaves things (Escape, or the way back of the phone or the browser).
 */
export type UsePressOutside = (
  views: readonly RefObject<ViewInstance | null>[],
  onPressOutside: () => void,
  isActive: boolean,
) => void;
