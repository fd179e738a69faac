import { useLayoutEffect } from 'react';
import { restPresses } from '@/platform/userInput/pressRest';

/**
 * For what lies over a page for a while: neither it nor what shows again below it takes the second press of a double one.
 */
export const useRestAround = (): void =>
  useLayoutEffect(() => {
    restPresses();
    return restPresses;
  }, []);
