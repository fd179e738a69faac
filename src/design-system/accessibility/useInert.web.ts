import { type RefObject, useLayoutEffect } from 'react';
import type { ViewInstance } from 'react-native';

/** Takes a view out of the keyboard's reach for a while. The focus comes back to where it was in it. */
export const useInert = (view: RefObject<ViewInstance | null>, isInert: boolean): void => {
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element || !isInert) return;
    const focused = element.contains(document.activeElement) ? (document.activeElement as HTMLElement) : null;
    element.inert = true;
    return () => {
      element.inert = false;
      focused?.focus({ preventScroll: true });
    };
  }, [view, isInert]);
};
