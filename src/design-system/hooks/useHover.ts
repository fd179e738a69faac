import { useEffect, useRef, useState } from 'react';

interface HoverOptions {
  readonly disableHover?: boolean;
  /** Milliseconds that the pointer has to stay, or to be away, before it counts. */
  readonly delay?: number;
}

interface Hover {
  readonly isHover: boolean;
  readonly onMouseEnter?: () => void;
  readonly onMouseLeave?: () => void;
}

/** Follows a pointer over the view that takes the two handlers. Fingers never hover. */
export const useHover = ({ disableHover = false, delay = 0 }: HoverOptions = {}): Hover => {
  const [isHover, setIsHover] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const change = (isOver: boolean) => () => {
    clearTimeout(timer.current);
    if (delay) timer.current = setTimeout(setIsHover, delay, isOver);
    else setIsHover(isOver);
  };
  if (disableHover) return { isHover: false };
  return { isHover, onMouseEnter: change(true), onMouseLeave: change(false) };
};
