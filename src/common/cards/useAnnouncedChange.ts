import { useEffect, useRef } from 'react';
import { announce } from '@/design-system/accessibility/screenReader';

/** What comes while somebody types would drown out what they type. */
const REST = 1000;

/** Reads a text aloud once it has changed and stays. */
export const useAnnouncedChange = (text: string | undefined): void => {
  const known = useRef(text);
  useEffect(() => {
    if (text === undefined || text === known.current) return undefined;
    const timer = setTimeout(() => {
      known.current = text;
      announce(text);
    }, REST);
    return () => clearTimeout(timer);
  }, [text]);
};
