import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { takeWayBack } from '@/platform/wayBack/wayBack.web';

/** Another page may lie over this one, which stays as it is meanwhile. */
const useIsInFront = (): boolean => {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const stops = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
};

/**
 * The browser's way back does what the page's own button does, for a step without an address, as in a sign-in. `isStep`
 * says that something would be lost with the page.
 */
export const useWayBack = (onLeave: () => void, isActive: boolean, isStep = true): void => {
  const leave = useEffectEvent(onLeave);
  const isListening = useIsInFront() && isActive;
  useEffect(() => (isListening ? takeWayBack(() => leave(), isStep) : undefined), [isListening, isStep]);
};
