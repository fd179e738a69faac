import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { catchError, concat, defer, EMPTY, merge, type Observable, throwError } from 'rxjs';
import { isAppActive } from '@/core/context/appContextSelectors';
import { useAppDispatch } from '@/core/store/hooks';
import { watchList } from '@/core/store/lists/keeper';
import type { ListName } from '@/core/store/lists/lists';
import { isUnavailable } from '@/core/store/request/errorHandlers';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { RequestFailure } from '@/platform/network/types';

export interface Refreshing {
  /** Nobody knows yet how the first request ends. Later ones go unnoticed. */
  readonly isLoading: boolean;
  readonly hasFailed: boolean;
  /** It failed for want of a line. */
  readonly isOffline: boolean;
  /** It would fail again: what is asked for is gone, or not for this user. */
  readonly isRefused: boolean;
  readonly retry: () => void;
}

/** All at once. Each answer counts as it comes; one that fails keeps none of the others back. */
const mergeRefreshes = (refreshes: readonly Observable<unknown>[]): Observable<unknown> => {
  let failure: RequestFailure | undefined;
  const note = (reason: RequestFailure) => {
    if (!failure || reason.isNetworkError) failure = reason;
    return EMPTY;
  };
  return concat(
    merge(...refreshes.map((answer) => answer.pipe(catchError(note)))),
    defer(() => (failure ? throwError(() => failure) : EMPTY)),
  );
};

/**
 * Brings what a screen shows, whenever `key` changes, and keeps it as fresh as `list` says while the screen has the
 * focus.
 */
export const useRefreshes = (
  list: ListName,
  key: string,
  getRefreshes: () => readonly Thunk<Observable<unknown>>[],
  onFailure?: (failure: RequestFailure) => void,
): Refreshing => {
  const dispatch = useAppDispatch();
  const navigation = use(NavigationContext);
  const [attempt, setAttempt] = useState(1);
  const [outcome, setOutcome] = useState<{ readonly run: string; readonly failure?: RequestFailure }>({
    run: '',
  });
  const run = `${attempt} ${key}`;
  const ask = useEffectEvent(() => mergeRefreshes(getRefreshes().map((refresh) => dispatch(refresh))));
  const end = useEffectEvent((failure?: RequestFailure) => {
    // Whoever was told once needn't hear it again from each new try.
    const isKnown = outcome.run === run && outcome.failure;
    if (failure && !isKnown) {
      captureException(failure);
      onFailure?.(failure);
    }
    setOutcome({ run, failure });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each run asks again
  useEffect(() => {
    const watch = watchList({
      list,
      ask: () => ask(),
      isLookedAt: () =>
        (navigation?.isFocused() ?? true) && dispatch((_dispatch, getState) => isAppActive(getState())),
      onEnd: (failure) => end(failure),
    });
    const stopListening = navigation?.addListener('focus', watch.check);
    return () => {
      stopListening?.();
      watch.stop();
    };
  }, [run]);

  const isOver = outcome.run === run;
  const failure = isOver ? outcome.failure : undefined;
  return {
    isLoading: !isOver,
    hasFailed: Boolean(failure),
    isOffline: Boolean(failure?.isNetworkError),
    isRefused: isUnavailable(failure?.status),
    retry: () => setAttempt(attempt + 1),
  };
};
