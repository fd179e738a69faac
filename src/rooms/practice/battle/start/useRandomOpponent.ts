import { useEffect, useState } from 'react';
import { fetchLessonUsers } from '@/core/learner-api/lessons/requests';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import { useAppDispatch } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';

/** Somebody whom the service proposes: fetched ahead, so that the dice fall at once. Each choice asks for another one. */
export const useRandomOpponent = (lessonId: Id, choices: number) => {
  const dispatch = useAppDispatch();
  const [candidate, setCandidate] = useState<Person>();
  const [isLoading, setIsLoading] = useState(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again after each choice
  useEffect(() => {
    const request = dispatch(fetchLessonUsers(lessonId, undefined, 1))
      .pipe(retryLost())
      .subscribe({
        next: ({ body }) => {
          const [found] = body.results ?? [];
          if (found) setCandidate(found);
          setIsLoading(false);
        },
        error: () => setIsLoading(false),
      });
    return () => request.unsubscribe();
  }, [dispatch, lessonId, choices]);
  return { candidate, isLoading: isLoading && !candidate };
};
