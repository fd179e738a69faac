import { useEffect, useEffectEvent } from 'react';
import { takeWayBack } from '@/platform/wayBack/wayBack.web';

/** The browser's way back does what the page's own button does: the steps of a sign-in have no addresses. */
export const useWayBack = (onLeave: () => void, isActive: boolean): void => {
  const leave = useEffectEvent(onLeave);
  useEffect(() => (isActive ? takeWayBack(() => leave()) : undefined), [isActive]);
};
