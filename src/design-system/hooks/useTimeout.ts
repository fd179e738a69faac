/*
 * Keeps one timer for each component: starting it again cancels the wait before, and unmounting
 * clears it.
 */
import { useEffect, useState } from 'react';

interface OneShotTimer {
  readonly startTimeout: (callback: () => void) => void;
  readonly stopTimeout: () => void;
}

/** A timer that fires once, and never after its component is gone. */
export const useTimeout = (delay: number): OneShotTimer => {
  // Kept in state so that functions from different renders share `running`. A changed delay counts
  // from the next start.
  const [timer] = useState(() => {
    let running: ReturnType<typeof setTimeout> | undefined;
    const stopTimeout = () => clearTimeout(running);
    return {
      stopTimeout,
      start: (callback: () => void, ms: number) => {
        stopTimeout();
        running = setTimeout(callback, ms);
      },
    };
  });
  useEffect(() => timer.stopTimeout, [timer]);
  return {
    startTimeout: (callback) => timer.start(callback, delay),
    stopTimeout: timer.stopTimeout,
  };
};
