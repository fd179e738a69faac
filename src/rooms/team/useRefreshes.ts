/*
 * Runs a screen's requests side by side and tells whether they are under way or have failed. A run
 * is named by the attempt and the key, so a new key or a retry cancels the old subscription and
 * starts afresh. Loading is not stored but worked out, by comparing the current run with the last
 * one that ended.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { catchError, EMPTY, merge, type Observable } from 'rxjs';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';

export interface Refreshing {
  readonly isLoading: boolean;
  readonly hasFailed: boolean;
  readonly retry: () => void;
}

/**
 * Brings what a screen shows whenever `key` changes. Each part reaches the store as it comes; one that fails keeps none
 * of the others back.
 */
export const useRefreshes = (
  key: string,
  getRefreshes: () => readonly Thunk<Observable<unknown>>[],
  onFailure?: () => void,
): Refreshing => {
  const dispatch = useAppDispatch();
  const [attempt, setAttempt] = useState(1);
  const [outcome, setOutcome] = useState({ run: '', hasFailed: false });
  const run = `${attempt} ${key}`;
  // An effect event, so callers may pass a new function at each render without starting another
  // run.
  const start = useEffectEvent(() => getRefreshes().map((refresh) => dispatch(refresh)));
  const end = useEffectEvent((hasFailed: boolean) => {
    setOutcome({ run, hasFailed });
    if (hasFailed) onFailure?.();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each run asks again
  useEffect(() => {
    let hasFailed = false;
    const noteFailure = (failure: unknown) => {
      hasFailed = true;
      captureException(failure);
      return EMPTY;
    };
    // Each answer catches its own failure and then just completes, so `merge` completes after the
    // last one, or at once when there are none.
    const subscription = merge(...start().map((answer) => answer.pipe(catchError(noteFailure)))).subscribe({
      complete: () => end(hasFailed),
    });
    return () => subscription.unsubscribe();
  }, [run]);

  // With key `g`, a retry turns `1 g` into `2 g`: the old outcome no longer matches, so loading
  // shows from that very render, without a reset.
  const isOver = outcome.run === run;
  return {
    isLoading: !isOver,
    hasFailed: isOver && outcome.hasFailed,
    retry: () => setAttempt(attempt + 1),
  };
};
