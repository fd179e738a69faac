import { useEffect, useState } from 'react';
import { tap } from 'rxjs';
import { getLessonOrFetch } from '@/core/learner-api/lessons/access';
import {
  fetchLessonChapters,
  fetchLessonImagesDescriptions,
  fetchLessonRecommandations,
  fetchRankingOnCapsule,
} from '@/core/learner-api/lessons/requests';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import type { RequestFailure } from '@/platform/network/types';

const ERRORS = 'global-user:errors.fetchSingleLessonRessources.status';
const REFUSALS: readonly (number | undefined)[] = [403, 404];

export interface LessonFailure {
  /** Key of what to say. */
  readonly text: string;
  /** Absent: the service said no, and would say so again. */
  readonly retry?: () => void;
}

/**
 * Fetches what the device does not hold of a lesson, for as long as the page is open and the line is bad. Says what is
 * wrong meanwhile.
 */
export const useLessonFetch = (lessonId: Id | undefined, hasChapters: boolean): LessonFailure | undefined => {
  const dispatch = useAppDispatch();
  const [failure, setFailure] = useState<{ readonly lessonId: Id; readonly status?: number }>();
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (!lessonId) return;
    // They run to their end: the page may come back before they do.
    const ignoreFailure = { error: () => {} };
    dispatch(fetchRankingOnCapsule(lessonId)).subscribe(ignoreFailure);
    dispatch(fetchLessonRecommandations(lessonId)).subscribe(ignoreFailure);
    dispatch(fetchLessonImagesDescriptions(lessonId)).subscribe(ignoreFailure);
  }, [lessonId, dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a press on "Retry" asks at once
  useEffect(() => {
    if (!lessonId) return undefined;
    const noteFailure = ({ status }: RequestFailure): void => setFailure({ lessonId, status });
    const fetching = dispatch(getLessonOrFetch(lessonId))
      .pipe(tap({ error: noteFailure }), retryLost())
      .subscribe({
        // The service knows it, but it isn't for this learner: hidden until its code is typed, for example.
        next: (found) => setFailure(found ? undefined : { lessonId, status: 403 }),
        error: () => {},
      });
    return () => fetching.unsubscribe();
  }, [lessonId, attempt, dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a press on "Retry" asks at once
  useEffect(() => {
    if (!lessonId || hasChapters) return undefined;
    const noteFailure = ({ status }: RequestFailure): void => setFailure({ lessonId, status });
    const fetching = dispatch(fetchLessonChapters(lessonId))
      .pipe(tap({ error: noteFailure }), retryLost())
      .subscribe({ next: () => setFailure(undefined), error: () => {} });
    return () => fetching.unsubscribe();
  }, [lessonId, hasChapters, attempt, dispatch]);

  // Whoever reads about it may begin when the line has gone.
  const chapters = useAppSelector((state) => getLessonFromId(state, lessonId)?.chapters);
  useEffect(() => {
    if (chapters?.length)
      import('@/rooms/player/stack/lessonScreens').then(
        ({ preloadLessonScreens }) => preloadLessonScreens(chapters),
        () => {},
      );
  }, [chapters]);

  // A link that has lost its end leads to nothing.
  if (!lessonId) return { text: `${ERRORS}404` };
  if (!failure || failure.lessonId !== lessonId) return undefined;
  const isRefused = REFUSALS.includes(failure.status);
  return {
    text: `${ERRORS}${isRefused ? failure.status : 500}`,
    retry: isRefused ? undefined : () => setAttempt(attempt + 1),
  };
};
