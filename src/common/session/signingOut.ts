import { useSyncExternalStore } from 'react';

let isSigningOut = false;
const listeners = new Set<() => void>();

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** From the press on "log out" until nobody is signed in any more. */
export const setSigningOut = (value: boolean): void => {
  isSigningOut = value;
  for (const listener of listeners) listener();
};

export const useIsSigningOut = (): boolean => useSyncExternalStore(subscribe, () => isSigningOut);

let notice: string | undefined;

/** What the next sign-in page says of work that could not be sent. It names nobody. */
export const setUnsentWorkNotice = (text: string | undefined): void => {
  notice = text;
};

export const getUnsentWorkNotice = (): string | undefined => notice;
