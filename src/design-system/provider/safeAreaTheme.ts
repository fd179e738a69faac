/*
 * Shares one background colour between the components that read it and those that change it,
 * through a small store at module level. Readers are rendered again on each change.
 */
import { useSyncExternalStore } from 'react';

/** Keeps the colour of the strips outside the safe area: round corners, notch and home bar. */
export const createSafeAreaTheme = (initialColor: string) => {
  const listeners = new Set<(color: string) => void>();
  let current = initialColor;
  return {
    get: (): string => current,
    set: (color: string): void => {
      // Stored before the listeners run, because React reads get again when it is notified.
      current = color;
      for (const listener of listeners) listener(color);
    },
    subscribe: (listener: (color: string) => void): (() => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
};

const safeAreaTheme = createSafeAreaTheme('white');

export const useSafeAreaBackgroundColor = (): string =>
  useSyncExternalStore(safeAreaTheme.subscribe, safeAreaTheme.get, safeAreaTheme.get);

/**
 * Hands out the setter without subscribing, so a component that only changes the colour is not
 * rendered by it.
 */
export const useChangeSafeAreaBackgroundColor = (): ((color: string) => void) => safeAreaTheme.set;
