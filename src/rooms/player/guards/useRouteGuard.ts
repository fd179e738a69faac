import { useIsFocused } from '@react-navigation/native';
import { type DependencyList, useEffectEvent, useLayoutEffect } from 'react';
import { useListeningNavigators } from '@/common/navigation/navigators/WithWrapper';

/** Runs a check before the screen is drawn: when it comes to the front, and when what the check looks at changes. */
export const useRouteGuard = (check: () => void, dependencies: DependencyList = []): void => {
  const isFocused = useIsFocused();
  // The check may lead elsewhere.
  const canLead = useListeningNavigators();
  const run = useEffectEvent(check);
  useLayoutEffect(() => {
    if (isFocused && canLead) run();
  }, [isFocused, canLead, ...dependencies]);
};
