import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** Phones have no focus but the screen reader's, which finds its way by itself. */
export const useStayingFocus = (
  _view: RefObject<ViewInstance | null>,
  _state: string | undefined,
): void => {};
