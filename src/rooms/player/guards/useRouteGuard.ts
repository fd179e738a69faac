import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type DependencyList, useEffectEvent, useLayoutEffect } from 'react';
import { passOn } from '@/common/navigation/navigators/passedPages';
import { useListeningNavigators } from '@/common/navigation/navigators/WithWrapper';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';

/**
 * Asks, before the screen is drawn, whether it leads elsewhere: when it comes to the front, and when what the answer
 * rests on changes. What it leads to takes its place in the history.
 */
export const useRouteGuard = (
  findWayOn: () => Thunk | undefined,
  dependencies: DependencyList = [],
): void => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const canLead = useListeningNavigators();
  const check = useEffectEvent(() => {
    const wayOn = findWayOn();
    if (wayOn) passOn(navigation, () => dispatch(wayOn));
  });
  useLayoutEffect(() => {
    if (isFocused && canLead) check();
  }, [isFocused, canLead, ...dependencies]);
};
