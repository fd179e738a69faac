import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have no focus but the screen reader's, which finds its way by itself. */
export const useStayingFocus = (_view: RefObject<View | null>, _state: string | undefined): void => {};
