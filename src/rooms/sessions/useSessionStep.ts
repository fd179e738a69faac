import { useEffect, useRef } from 'react';
import { announce } from '@/design-system/accessibility/screenReader';
import { useNewStep } from '@/design-system/hooks/useNewStep';

/**
 * A session's steps come by themselves. A new one takes no press that was meant for the one before, and who doesn't see
 * it hears what it is: `spoken` says so, and differs from step to step.
 */
export const useSessionStep = (step: string, spoken: string): void => {
  useNewStep(step);
  const told = useRef(spoken);
  useEffect(() => {
    // What is there when the session opens is found with the screen.
    if (told.current === spoken) return;
    told.current = spoken;
    announce(spoken);
  }, [spoken]);
};
