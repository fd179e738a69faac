import type { ComponentType } from 'react';
import type { EditableTip } from '@/core/store/state/tips';

export interface EditStep {
  /** Its route. */
  readonly stepName: string;
  readonly component: ComponentType;
  /** Is the tip complete enough to go on? */
  readonly validator: (tip: EditableTip) => boolean;
  /** It fills the whole page: the way on is in the header. */
  readonly hasNoFooter?: boolean;
}

export const getStepPlace = (steps: readonly EditStep[], stepName: string | undefined) => {
  const index = Math.max(
    0,
    steps.findIndex((step) => step.stepName === stepName),
  );
  return { index, step: steps[index], next: steps[index + 1] };
};
