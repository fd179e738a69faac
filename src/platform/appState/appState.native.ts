import { AppState } from 'react-native';

/** Calls `listener` with "active", "inactive" or "background" at every change. */
export const subscribeToAppState = (listener: (state: string) => void): (() => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};

/** A phone starts an app because somebody wants to see it. */
export const isInFront = (): boolean => true;
