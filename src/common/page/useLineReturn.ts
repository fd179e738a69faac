/*
 * Asks hasLine again and again while isWaiting holds, with a pause of three seconds before each
 * look, and calls onReturn once when the answer is yes.
 */
import { useEffect, useEffectEvent } from 'react';
import type { Ms } from '@/core/model/records/common';
import { hasLine } from '@/core/store/request/line';

const PAUSE: Ms = 3000;

/** While something waits for the line, looks for it, and says when it is back. */
export const useLineReturn = (isWaiting: boolean, onReturn: () => void): void => {
  const goOn = useEffectEvent(onReturn);
  useEffect(() => {
    if (!isWaiting) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    let isGone = false;
    const look = async (): Promise<void> => {
      const isBack = await hasLine();
      // Clearing the timer can't stop a look that already awaits its answer; without this check it
      // could still call back or set a new timer after the cleanup.
      if (isGone) return;
      if (isBack) goOn();
      else timer = setTimeout(look, PAUSE);
    };
    timer = setTimeout(look, PAUSE);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [isWaiting]);
};
