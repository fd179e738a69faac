import { type ReactNode, useSyncExternalStore } from 'react';

interface SigningOut {
  /** Asks whether to leave after all; nothing while the last of the work is on its way. */
  readonly question?: ReactNode;
}

let signingOut: SigningOut | undefined;
const listeners = new Set<() => void>();

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** From the press on "log out" until nobody is signed in any more, or somebody stays. */
export const setSigningOut = (value: SigningOut | undefined): void => {
  signingOut = value;
  for (const listener of listeners) listener();
};

export const useSigningOut = (): SigningOut | undefined => useSyncExternalStore(subscribe, () => signingOut);
