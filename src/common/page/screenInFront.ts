import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useSyncExternalStore } from 'react';

const covers = new Set<object>();
const listeners = new Set<() => void>();
const change = (): void => {
  for (const listener of listeners) listener();
};

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** For what lies over a whole screen without being one: nobody sees what plays below. */
export const useCoverScreen = (isCovering = true): void => {
  useEffect(() => {
    if (!isCovering) return undefined;
    const cover = {};
    covers.add(cover);
    change();
    return () => {
      covers.delete(cover);
      change();
    };
  }, [isCovering]);
};

export const useIsScreenCovered = (): boolean =>
  useSyncExternalStore(
    subscribe,
    () => covers.size > 0,
    () => false,
  );

/** Whether no other screen has been opened above this one. What stands in no screen is always in front. */
export const useIsScreenInFront = (): boolean => {
  const navigation = use(NavigationContext);
  const subscribeToFocus = (listener: () => void): (() => void) => {
    const stops = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
    return () => {
      for (const stop of stops) stop?.();
    };
  };
  return useSyncExternalStore(
    subscribeToFocus,
    () => navigation?.isFocused() ?? true,
    () => true,
  );
};
