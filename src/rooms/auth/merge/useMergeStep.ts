import { useEffect, useRef, useState } from 'react';
import type { Observable, Subscription } from 'rxjs';

/** Runs one step of the merge at a time. One that fails may be tried again. */
export const useMergeStep = <Step extends string>() => {
  const [runningStep, setRunningStep] = useState<Step>();
  const work = useRef<Subscription>(undefined);
  useEffect(() => () => work.current?.unsubscribe(), []);

  const run = (step: Step, action: Observable<unknown>): void => {
    const finish = () => setRunningStep(undefined);
    setRunningStep(step);
    work.current = action.subscribe({ error: finish, complete: finish });
  };
  return { runningStep, run };
};
