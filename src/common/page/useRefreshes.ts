import { useEffect, useEffectEvent, useState } from 'react';
import { catchError, EMPTY, merge, type Observable } from 'rxjs';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { RequestFailure } from '@/platform/network/types';

export interface Refreshing {
  readonly isLoading: boolean;
  readonly hasFailed: boolean;
  /** It failed for want of a line. */
  readonly isOffline: boolean;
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
  const [outcome, setOutcome] = useState({ run: '', hasFailed: false, isOffline: false });
  const run = `${attempt} ${key}`;
  const start = useEffectEvent(() => getRefreshes().map((refresh) => dispatch(refresh)));
  const end = useEffectEvent((hasFailed: boolean, isOffline: boolean) => {
    setOutcome({ run, hasFailed, isOffline });
    if (hasFailed) onFailure?.();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each run asks again
  useEffect(() => {
    let hasFailed = false;
    let isOffline = false;
    const noteFailure = (failure: RequestFailure) => {
      hasFailed = true;
      isOffline ||= failure.isNetworkError;
      captureException(failure);
      return EMPTY;
    };
    const subscription = merge(...start().map((answer) => answer.pipe(catchError(noteFailure)))).subscribe({
      complete: () => end(hasFailed, isOffline),
    });
    return () => subscription.unsubscribe();
  }, [run]);

  const isOver = outcome.run === run;
  return {
    isLoading: !isOver,
    hasFailed: isOver && outcome.hasFailed,
    isOffline: isOver && outcome.isOffline,
    retry: () => setAttempt(attempt + 1),
  };
};
