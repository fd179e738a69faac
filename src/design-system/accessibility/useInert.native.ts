import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have no focus but the screen reader's, which follows `aria-hidden`. */
export const useInert = (_view: RefObject<View | null>, _isInert: boolean): void => {};
