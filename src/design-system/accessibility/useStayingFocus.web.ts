import { type RefObject, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';

const isFocusLost = (): boolean => {
  const focused = document.activeElement;
  return !focused || focused === document.body || focused.matches(':disabled');
};

/**
 * A button that waits, or makes way for another, loses the focus. Whoever was at one of the view's buttons is back at it,
 * else at the last one, when `state` changes: it differs whenever the buttons do, and is absent while they wait.
 */
export const useStayingFocus = (view: RefObject<ViewInstance | null>, state: string | undefined): void => {
  const place = useRef<Element | null>(null);
  useEffect(() => {
    const follow = ({ target }: Event): void => {
      const row = view.current as unknown as HTMLElement | null;
      place.current = target instanceof Element && row?.contains(target) ? target.closest('button') : null;
    };
    const moves = ['focusin', 'pointerdown'];
    for (const move of moves) document.addEventListener(move, follow, true);
    return () => {
      for (const move of moves) document.removeEventListener(move, follow, true);
    };
  }, [view]);

  useEffect(() => {
    const row = view.current as unknown as HTMLElement | null;
    if (state === undefined || !row || !place.current || !isFocusLost()) return;
    const buttons = [...row.querySelectorAll<HTMLElement>('button:not(:disabled)')];
    const button = buttons.find((candidate) => candidate === place.current) ?? buttons.at(-1);
    button?.focus({ preventScroll: true });
  }, [view, state]);
};
