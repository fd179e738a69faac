import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** Phones have no focus but the screen reader's, which follows `aria-hidden`. */
export const useInert = (_view: RefObject<ViewInstance | null>, _isInert: boolean): void => {};
