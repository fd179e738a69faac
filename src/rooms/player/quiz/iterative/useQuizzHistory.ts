import { useEffect, useState } from 'react';
import { fetchLessonsActiveHistory } from '@/core/learner-api/lessons/requests';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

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
  // The attempt before this one may still wait to be sent: the service knows it a moment later.
  const isArchiving = useAppSelector(({ lessonsActive }) =>
    lessonsActive.lessonsActiveArchiveTemp.some(({ _lessonId }) => _lessonId === lessonId),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: once more at each attempt, and when the service knows more.
  useEffect(() => {
    if (!isNeeded || !lessonId || !userId) return undefined;
    const request = dispatch(fetchLessonsActiveHistory(lessonId, userId)).subscribe({
      error: () => setStatus((known) => (known === 'loaded' ? known : 'error')),
      complete: () => setStatus('loaded'),
    });
    return () => request.unsubscribe();
  }, [isNeeded, lessonId, userId, attempt, isArchiving, dispatch]);

  const retry = (): void => {
    setStatus('loading');
    setAttempt((count) => count + 1);
  };
  /** Without a line the questions can be answered all the same. */
  const goWithout = (): void => setStatus('loaded');
  return { status, retry, goWithout };
};
