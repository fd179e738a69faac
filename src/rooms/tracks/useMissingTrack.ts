import { useEffect, useState } from 'react';
import { forkJoin } from 'rxjs';
import { fetchLessonsByTrack } from '@/core/learner-api/lessons/requests';
import { fetchTrack } from '@/core/learner-api/tracks/requests';
import type { Id } from '@/core/model/records/common';
import { getNbrOfLessonsInTrack } from '@/core/model/track/learnerTracks';
import { getEnabledTracks } from '@/core/model/track/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isLost } from '@/core/store/request/retryLost';
import type { AppState } from '@/core/store/state/AppState';
import type { RequestFailure } from '@/platform/network/types';

interface MissingTrack {
  readonly isAsking: boolean;
  /** There when the question was lost on the way: nobody knows then whether the learner has the track, or what is in it. */
  readonly loss?: { readonly isOffline: boolean; readonly onRetry: () => void };
}

/** The device has the track from elsewhere than the lists, and nothing of what is in it. */
const lacksLessons = (state: AppState, trackId: Id | undefined): boolean =>
  trackId !== undefined &&
  getEnabledTracks(state).has(trackId) &&
  !state.lessonsPrivate.loading &&
  !state.lessonsPrivate.wholeTrackIds?.includes(trackId) &&
  getNbrOfLessonsInTrack(state, trackId) === 0;

/**
 * A link or a code may lead to a track that the device has not heard of yet: the service is asked before anybody is turned
 * away. Lessons that were lost on the way are asked for again.
 */
export const useMissingTrack = (trackId: Id | undefined, isMissing: boolean): MissingTrack => {
  const dispatch = useAppDispatch();
  const [answer, setAnswer] = useState<{ readonly trackId: Id; readonly failure?: RequestFailure }>();
  const areLessonsMissing = useAppSelector((state) => lacksLessons(state, trackId));
  const isNeeded = isMissing || areLessonsMissing;
  const isAsking = isNeeded && trackId !== undefined && answer?.trackId !== trackId;
  useEffect(() => {
    if (!isAsking || !trackId) return;
    forkJoin([dispatch(fetchTrack(trackId)), dispatch(fetchLessonsByTrack(trackId))]).subscribe({
      error: (failure: RequestFailure) => setAnswer({ trackId, failure }),
      complete: () => setAnswer({ trackId }),
    });
  }, [dispatch, trackId, isAsking]);
  const failure = isNeeded && !isAsking ? answer?.failure : undefined;
  return {
    isAsking,
    loss:
      failure && isLost(failure)
        ? { isOffline: failure.isNetworkError, onRetry: () => setAnswer(undefined) }
        : undefined,
  };
};
