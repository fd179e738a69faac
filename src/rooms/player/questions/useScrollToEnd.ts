/*
 * Scrolls a ScrollView to its end, after a delay, once trigger is true. The returned ref must be
 * attached to that view, be it the caller's own or the one made here.
 */
import { type RefObject, useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

interface ScrollToEnd {
  readonly trigger: boolean;
  readonly delay?: number;
  readonly animated?: boolean;
  readonly ref?: RefObject<ScrollViewInstance | null>;
}

/** Brings what came at the end of a page into view. */
export const useScrollToEnd = ({ trigger, delay = 0, animated = true, ref }: ScrollToEnd) => {
  const ownRef = useRef<ScrollViewInstance>(null);
  const scrollRef = ref ?? ownRef;
  useEffect(() => {
    if (!trigger) return undefined;
    const timer = setTimeout(() => scrollRef.current?.scrollToEnd({ animated }), delay);
    // A change of trigger or an unmount drops a scroll that is still waiting.
    return () => clearTimeout(timer);
  }, [trigger, delay, animated, scrollRef]);
  return scrollRef;
};
