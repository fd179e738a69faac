import { useEffect, useState } from 'react';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { fetchRankingOnCapsule } from '@/core/learner-api/lessons/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isFinished } from '@/core/model/progress/achievement';
import { getAllLessonActiveTempList } from '@/core/model/progress/recordSelectors';
import { pointsWon } from '@/core/model/progress/scoring';
import type { ScoreEntry } from '@/core/model/records/people';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getRankingWithAttempt, withNewcomer } from './labels';

interface ShownAttempt {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  /** This page does not finish it. */
  readonly isLeftOpen: boolean;
}

/**
 * The lesson's ranking with this attempt in it, once. The service counts answers as they come, so its ranking is asked for when
 * it knows the whole attempt. Until then the device adds the points to the ranking that it has.
 */
export const useRankingWithAttempt = ({
  lesson,
  lessonActive,
  isLeftOpen,
}: ShownAttempt): readonly ScoreEntry[] | undefined => {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ userProfile }) => userProfile);
  const rankings = useAppSelector(({ score }) => score.scoreByCapsule.get(lesson._id));
  const isSent = useAppSelector(
    (state) => !getAllLessonActiveTempList(state).some(({ clientId }) => clientId === lessonActive?.clientId),
  );
  const isKnown = isSent && (isLeftOpen || !lessonActive || isFinished(lessonActive));
  const [isCounted, setIsCounted] = useState(false);
  useEffect(() => {
    if (!isKnown) return;
    dispatch(fetchRankingOnCapsule(lesson._id)).subscribe({
      next: () => setIsCounted(true),
      // The page shows what the device knows, and says that there may be more.
      error: showRequestFailure,
    });
  }, [dispatch, isKnown, lesson._id]);

  if (isCounted) return rankings;
  const points = pointsWon(lesson, lessonActive);
  const isFirstAttempt = (lessonActive?.attemptNumber ?? 1) === 1;
  return getRankingWithAttempt(
    isFirstAttempt && points ? withNewcomer(rankings, user) : rankings,
    user._id,
    points,
    lesson.rankingMode,
  );
};
