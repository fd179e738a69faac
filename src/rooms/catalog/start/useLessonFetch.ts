import { useEffect, useState } from 'react';
import { getLessonOrFetch } from '@/core/learner-api/lessons/access';
import {
  fetchLessonChapters,
  fetchLessonRecommandations,
  fetchRankingOnCapsule,
} from '@/core/learner-api/lessons/requests';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import type { RequestFailure } from '@/platform/network/types';

const REFUSALS: readonly (number | undefined)[] = [403, 404];

/**
 * Fetches what the device does not hold of a lesson, for as long as the page is open and the line is bad. Gives the key
 * of the reason when the service says no.
 */
export const useLessonFetch = (lessonId: Id | undefined, hasChapters: boolean): string | undefined => {
  const dispatch = useAppDispatch();
  const [refusal, setRefusal] = useState<{ readonly lessonId: Id; readonly status?: number }>();

  useEffect(() => {
    if (!lessonId) return undefined;
    const lesson = dispatch(getLessonOrFetch(lessonId))
      .pipe(retryLost())
      .subscribe({
        // The service knows it, but it isn't for this learner: hidden until its code is typed, for example.
        next: (found) => {
          if (!found) setRefusal({ lessonId, status: 403 });
        },
        error: ({ status }: RequestFailure) => setRefusal({ lessonId, status }),
      });
    const ranking = dispatch(fetchRankingOnCapsule(lessonId)).subscribe({ error: () => {} });
    const recommendations = dispatch(fetchLessonRecommandations(lessonId)).subscribe({ error: () => {} });
    return () => {
      lesson.unsubscribe();
      ranking.unsubscribe();
      recommendations.unsubscribe();
    };
  }, [lessonId, dispatch]);

  useEffect(() => {
    if (!lessonId || hasChapters) return undefined;
    const chapters = dispatch(fetchLessonChapters(lessonId))
      .pipe(retryLost())
      .subscribe({ error: () => {} });
    return () => chapters.unsubscribe();
  }, [lessonId, hasChapters, dispatch]);

  if (!refusal || refusal.lessonId !== lessonId) return undefined;
  return `global-user:errors.fetchSingleLessonRessources.status${REFUSALS.includes(refusal.status) ? refusal.status : 500}`;
};
