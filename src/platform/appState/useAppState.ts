/*
 * Turns the platform's app state events into React state and into calls of the listeners. It
 * subscribes once, on mount, and effect events let that one subscription reach the listeners of
 * the latest render.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { subscribeToAppState } from '@/platform/appState/appState';

interface AppStateListeners {
  readonly onChange?: (state: string) => void;
  readonly onForeground?: () => void;
  readonly onBackground?: () => void;
}

/** Follows whether the app is in front. */
export const useAppState = ({ onChange, onForeground, onBackground }: AppStateListeners = {}) => {
  const [appState, setAppState] = useState('active');
  // Changes at once, unlike the state, so a repeat that arrives before the next render is dropped.
  // In a browser, hiding and leaving a page can both report "background".
  const held = useRef('active');

  const follow = useEffectEvent((next: string) => {
    if (next === held.current) return;
    held.current = next;
    if (next === 'active') onForeground?.();
    else if (/inactive|background/.test(next)) onBackground?.();
    setAppState(next);
  });
  useEffect(() => subscribeToAppState((next) => follow(next)), []);

  const tell = useEffectEvent((state: string) => onChange?.(state));
  // Also runs on mount, so `onChange` hears "active" first, while `onForeground` waits for a real
  // return.
  useEffect(() => tell(appState), [appState]);

  return { appState };
};
