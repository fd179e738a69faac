/*
 * Requests the history of a lesson for a user and reports how far the request has come. The
 * records themselves are not returned: callers get a status and a way to try again.
 */
import { useEffect, useState } from 'react';
import { fetchLessonsActiveHistory } from '@/learner-api/lessons/requests';
import type { Id } from '@/model/records/common';
import { useAppDispatch } from '@/store/hooks';

interface HistoryOwner {
  readonly lessonId?: Id;
  readonly userId?: Id;
  readonly isNeeded: boolean;
}

type HistoryStatus = 'loading' | 'error' | 'loaded';

/** Brings the earlier attempts of a quiz that shows them. */
export const useQuizzHistory = ({ lessonId, userId, isNeeded }: HistoryOwner) => {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<HistoryStatus>(isNeeded ? 'loading' : 'loaded');
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once more at each attempt.
  useEffect(() => {
    // Without both ids no request goes out, so a needed history stays at loading until they are
    // there.
    if (!isNeeded || !lessonId || !userId) return undefined;
    const request = dispatch(fetchLessonsActiveHistory(lessonId, userId)).subscribe({
      error: () => setStatus('error'),
      complete: () => setStatus('loaded'),
    });
    // A request for former ids must not set the status of the present ones.
    return () => request.unsubscribe();
  }, [isNeeded, lessonId, userId, attempt, dispatch]);

  const retry = (): void => {
    setStatus('loading');
    // The new count is what makes the effect run again, as the ids are unchanged.
    setAttempt((count) => count + 1);
  };
  return { status, retry };
};
