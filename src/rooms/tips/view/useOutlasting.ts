import { useEffect, useState } from 'react';

const TURN = 400;

/** Stays true until the page has turned: a question that is out of sight must not answer to the keyboard. */
export const useOutlasting = (isShown: boolean): boolean => {
  const [isLeft, setIsLeft] = useState(!isShown);
  useEffect(() => {
    if (isShown) {
      setIsLeft(false);
      return undefined;
    }
    const timer = setTimeout(() => setIsLeft(true), TURN);
    return () => clearTimeout(timer);
  }, [isShown]);
  return isShown || !isLeft;
};
