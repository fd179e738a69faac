import { useEffect, useState } from 'react';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { fetchLessonsActive, fetchSessionsLessonsActive } from '@/core/learner-api/progress/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';

/**
 * Does the device know what the learner has done so far? On one that has just signed in the records come after the
 * lessons, and an attempt that begins before them would take the place of theirs.
 */
export const useKnownRecords = (kind: 'ordinary' | 'session'): boolean => {
  const dispatch = useAppDispatch();
  const isPreview = useAppSelector(isPreviewEnvironment);
  const status = useAppSelector(({ lessonsActive }) =>
    kind === 'session' ? lessonsActive.statusSessions : lessonsActive.status,
  );
  // Some launches have no records to ask for: the service says so, or is not even asked.
  const [isAnswered, setIsAnswered] = useState(false);
  const isKnown = isPreview || isAnswered || status === 'loading-success';
  useEffect(() => {
    if (isKnown) return undefined;
    const fetch = kind === 'session' ? fetchSessionsLessonsActive : fetchLessonsActive;
    const noteAnswer = (): void => setIsAnswered(true);
    const request = dispatch(fetch())
      .pipe(retryLost())
      .subscribe({ error: noteAnswer, complete: noteAnswer });
    return () => request.unsubscribe();
  }, [isKnown, kind, dispatch]);
  return isKnown;
};
