import { onNextFrame } from '@/platform/scheduler/scheduler';

let cancel: (() => void) | undefined;

/**
 * Leads to the next step once the press has done all else. Of several presses in the same moment, before anything was
 * drawn anew, one counts: the others would lead on from what comes next.
 */
export const leadOn = (lead: () => void): void => {
  cancel?.();
  cancel = onNextFrame(lead);
};
