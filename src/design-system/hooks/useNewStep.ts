import { useLayoutEffect } from 'react';
import { restPresses } from '@/platform/userInput/pressRest';

/**
 * For whatever leads from step to step in one place: a step that has just come takes no press for a moment, so that a
 * double press on "Continue" doesn't skip it. `step` is anything that differs from one step to the next.
 */
export const useNewStep = (step?: unknown): void => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new step is one.
  useLayoutEffect(restPresses, [step]);
};
