import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

/** Brings what came at the end of a page into view. */
export const useScrollToEnd = ({
  trigger,
  delay = 0,
}: {
  readonly trigger: boolean;
  readonly delay?: number;
}) => {
  const scrollRef = useRef<ScrollView>(null);
  useEffect(() => {
    if (!trigger) return undefined;
    const timer = setTimeout(() => scrollRef.current?.scrollToEnd({ animated: true }), delay);
    return () => clearTimeout(timer);
  }, [trigger, delay]);
  return scrollRef;
};
