import { useEffect, useState } from 'react';
import { forkJoin } from 'rxjs';
import { fetchLessonsByTrack } from '@/core/learner-api/lessons/requests';
import { fetchTrack } from '@/core/learner-api/tracks/requests';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';

/**
 * A link may lead to a track that the device has not heard of yet: the service is asked before anybody is turned away.
 * Says whether that is under way.
 */
export const useMissingTrack = (trackId: Id | undefined, isMissing: boolean): boolean => {
  const dispatch = useAppDispatch();
  const [answeredId, setAnsweredId] = useState<Id>();
  useEffect(() => {
    if (!isMissing || !trackId) return;
    const noteAnswer = () => setAnsweredId(trackId);
    forkJoin([dispatch(fetchTrack(trackId)), dispatch(fetchLessonsByTrack(trackId))]).subscribe({
      error: noteAnswer,
      complete: noteAnswer,
    });
  }, [dispatch, trackId, isMissing]);
  return isMissing && trackId !== undefined && answeredId !== trackId;
};
