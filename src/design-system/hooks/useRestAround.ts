import { useLayoutEffect } from 'react';
import { restPresses } from '@/platform/userInput/pressRest';

/**
 * For what lies over a page for a while: neither it nor what shows again below it takes the second press of a double one.
 * A list to choose from does at once, because people who know it are quick.
 */
export const useRestAround = (isList: boolean): void =>
  useLayoutEffect(() => {
    if (!isList) restPresses();
    return restPresses;
  }, [isList]);
