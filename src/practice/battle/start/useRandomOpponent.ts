import { useEffect, useState } from 'react';
import { fetchLessonUsers } from '@/learner-api/lessons/requests';
import type { Id } from '@/model/records/common';
import type { Person } from '@/model/records/people';
import { useAppDispatch } from '@/store/hooks';
import { retryLost } from '@/store/request/retryLost';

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
