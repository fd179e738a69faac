import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** Phones keep the focus in a modal by themselves. */
export const useFocusTrap = (_container: RefObject<ViewInstance | null>): void => {};
