import { useState } from 'react';

/** Runs one piece of work at a time, and tells whether it is running. What fails is the work's own business. */
export const useTask = () => {
  const [isRunning, setIsRunning] = useState(false);
  const run = (work: () => Promise<unknown>): void => {
    if (isRunning) return;
    setIsRunning(true);
    work().finally(() => setIsRunning(false));
  };
  return [isRunning, run] as const;
};
