import { useEffect, useState } from 'react';
import { forkJoin } from 'rxjs';
import { fetchLessonsByTrack } from '@/core/learner-api/lessons/requests';
import { fetchTrack } from '@/core/learner-api/tracks/requests';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';
import { isLost } from '@/core/store/request/retryLost';
import type { RequestFailure } from '@/platform/network/types';

interface MissingTrack {
  readonly isAsking: boolean;
  /** There when the question was lost on the way: nobody knows then whether the learner has the track. */
  readonly loss?: { readonly isOffline: boolean; readonly onRetry: () => void };
}

/**
 * A link may lead to a track that the device has not heard of yet: the service is asked before anybody is turned away.
 */
export const useMissingTrack = (trackId: Id | undefined, isMissing: boolean): MissingTrack => {
  const dispatch = useAppDispatch();
  const [answer, setAnswer] = useState<{ readonly trackId: Id; readonly failure?: RequestFailure }>();
  const isAsking = isMissing && trackId !== undefined && answer?.trackId !== trackId;
  useEffect(() => {
    if (!isAsking || !trackId) return;
    forkJoin([dispatch(fetchTrack(trackId)), dispatch(fetchLessonsByTrack(trackId))]).subscribe({
      error: (failure: RequestFailure) => setAnswer({ trackId, failure }),
      complete: () => setAnswer({ trackId }),
    });
  }, [dispatch, trackId, isAsking]);
  const failure = isAsking ? undefined : answer?.failure;
  return {
    isAsking,
    loss:
      failure && isLost(failure)
        ? { isOffline: failure.isNetworkError, onRetry: () => setAnswer(undefined) }
        : undefined,
  };
};
