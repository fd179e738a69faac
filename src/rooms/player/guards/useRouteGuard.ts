import { useIsFocused } from '@react-navigation/native';
import { type DependencyList, useEffectEvent, useLayoutEffect } from 'react';

/** Runs a check before the screen is drawn: when it comes to the front, and when what the check looks at changes. */
export const useRouteGuard = (check: () => void, dependencies: DependencyList = []): void => {
  const isFocused = useIsFocused();
  const run = useEffectEvent(check);
  useLayoutEffect(() => {
    if (isFocused) run();
  }, [isFocused, ...dependencies]);
};
