import { useEffect, useState } from 'react';
import { catchError, defaultIfEmpty, forkJoin, of } from 'rxjs';
import { useAppDispatch } from '@/core/store/hooks';
import type { RequestFailure } from '@/platform/network/types';
import { PROFILE_REFRESHES } from '../profileRefreshes';

interface Opening {
  readonly isLoading: boolean;
  /** The service refuses this profile to the reader. */
  readonly isRefused: boolean;
  readonly isOffline: boolean;
  /** There is nobody like this any more. */
  readonly isGone: boolean;
  readonly retry: () => void;
}

/** Brings all parts of a profile at once. Each shows as it comes; one that fails keeps none of the others back. */
export const useProfileOpening = (profileKey: string): Opening => {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  const [isRefused, setIsRefused] = useState(false);
  const [isOffline, setIsOffline] = useState(false);
  const [isGone, setIsGone] = useState(false);
  const [attempt, setAttempt] = useState(1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks again
  useEffect(() => {
    const noteFailure = ({ status, isNetworkError = false }: Partial<RequestFailure>) => {
      setIsOffline(isNetworkError);
      if (status === 403) setIsRefused(true);
      if (status === 404) setIsGone(true);
      return of(undefined);
    };
    const parts = PROFILE_REFRESHES.map((refresh) =>
      dispatch(refresh({ profileId: profileKey })).pipe(defaultIfEmpty(undefined), catchError(noteFailure)),
    );
    // It goes on when the screen closes: the profile then opens at once the next time.
    forkJoin(parts).subscribe(() => setIsLoading(false));
  }, [dispatch, profileKey, attempt]);

  const retry = (): void => {
    setIsLoading(true);
    setAttempt(attempt + 1);
  };
  return { isLoading, isRefused, isOffline, isGone, retry };
};
