import { useEffect, useState } from 'react';
import { tap } from 'rxjs';
import { bringLessonChapters } from '@/core/learner-api/lessons/access';
import {
  fetchLesson,
  fetchLessonImagesDescriptions,
  fetchLessonRecommandations,
  fetchRankingOnCapsule,
} from '@/core/learner-api/lessons/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';
import { isUnavailable } from '@/core/store/request/errorHandlers';
import { retryLost } from '@/core/store/request/retryLost';
import type { KnownKey } from '@/i18n/textKeys';
import type { RequestFailure } from '@/platform/network/types';

const ERRORS = 'global-user:errors.fetchSingleLessonRessources.status';

export interface LessonFailure {
  /** Key of what to say. */
  readonly text: KnownKey;
  /** Absent: the service said no, and would say so again. */
  readonly retry?: () => void;
}

/**
 * Fetches what the device does not hold of a lesson, for as long as the page is open and the line is bad. Says what is
 * wrong meanwhile.
 */
export const useLessonFetch = (
  lessonId: Id | undefined,
  lesson: DecoratedLesson | undefined,
): LessonFailure | undefined => {
  const dispatch = useAppDispatch();
  const [failure, setFailure] = useState<{ readonly lessonId: Id; readonly status?: number }>();
  const [attempt, setAttempt] = useState(0);
  const hasLesson = Boolean(lesson);
  const chapters = lesson?.chapters;
  const hasChapters = Boolean(chapters?.length);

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
    if (!lessonId || hasLesson) return undefined;
    const noteFailure = ({ status }: RequestFailure): void => setFailure({ lessonId, status });
    const fetching = dispatch(fetchLesson(lessonId))
      .pipe(tap({ error: noteFailure }), retryLost())
      .subscribe({ next: () => setFailure(undefined), error: () => {} });
    return () => fetching.unsubscribe();
  }, [lessonId, hasLesson, attempt, dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a press on "Retry" asks at once
  useEffect(() => {
    if (!lessonId || hasChapters) return undefined;
    const noteFailure = ({ status }: RequestFailure): void => setFailure({ lessonId, status });
    const fetching = dispatch(bringLessonChapters(lessonId))
      .pipe(tap({ error: noteFailure }), retryLost())
      .subscribe({ next: () => setFailure(undefined), error: () => {} });
    return () => fetching.unsubscribe();
  }, [lessonId, hasChapters, attempt, dispatch]);

  // Whoever reads about it may begin when the line has gone.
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
  const refusal = isUnavailable(failure.status) ? failure.status : undefined;
  return {
    text: `${ERRORS}${refusal ?? 500}`,
    retry: refusal ? undefined : () => setAttempt(attempt + 1),
  };
};
