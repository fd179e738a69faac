import { createContext, useContext, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { focusView } from './screenReader';

/** While it says so, nothing below takes the focus by itself: what came meanwhile takes it afterwards. */
export const FocusRest = createContext(false);

interface FocusOptions {
  /** Milliseconds from the first showing: the view has to have come to rest. */
  readonly focusDelay?: number;
  readonly focusOnMount?: boolean;
}

/** Brings screen-reader and keyboard users to the view that takes `viewRef`, when it first shows. */
export const useAccessibilityFocus = ({ focusDelay = 100, focusOnMount = true }: FocusOptions = {}) => {
  const viewRef = useRef<ViewInstance>(null);
  const isResting = useContext(FocusRest);
  useEffect(() => {
    if (!focusOnMount || isResting) return;
    const timer = setTimeout(() => focusView(viewRef.current), focusDelay);
    return () => clearTimeout(timer);
  }, [focusOnMount, focusDelay, isResting]);
  return { viewRef };
};
