import { useEffect, useState } from 'react';
import { lessonDisplayed } from '@/core/context/appContextActions';
import { fetchLessonChapters } from '@/core/learner-api/lessons/requests';
import { startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { getAllAvailableLessons, getLessonFromId, type LessonsById } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import type { Thunk } from '@/core/store/types';
import { leadOn } from './leadOn';
import { goToLesson } from './lessonNavigation';
import type { Challenge } from './lessonParams';
import { useKnownRecords } from './useKnownRecords';

interface PreparedLesson {
  /** Absent when none is left. */
  readonly lessonId?: Id;
  readonly isReady: boolean;
}

/**
 * Brings the chapters of a sprint's next lesson before it is begun, from the device or from the service: an attempt draws
 * its questions from them when it starts. A lesson that the service refuses gives way to the next one.
 */
export const usePreparedLesson = (
  choose: (lessons: LessonsById) => DecoratedLesson | undefined,
): PreparedLesson => {
  const dispatch = useAppDispatch();
  const [refusedIds, setRefusedIds] = useState<readonly Id[]>([]);
  const lessonId = useAppSelector(
    (state) => choose(getAllAvailableLessons(state).deleteAll(refusedIds))?._id,
  );
  const areRecordsKnown = useKnownRecords('ordinary');
  const hasChapters = useAppSelector((state) => Boolean(getLessonFromId(state, lessonId)?.chapters?.length));
  const awaitedId = hasChapters ? undefined : lessonId;
  useEffect(() => {
    if (!awaitedId) return undefined;
    dispatch(lessonDisplayed(awaitedId));
    const request = dispatch(fetchLessonChapters(awaitedId))
      .pipe(retryLost())
      .subscribe({ error: () => setRefusedIds((refused) => [...refused, awaitedId]) });
    return () => request.unsubscribe();
  }, [awaitedId, dispatch]);
  return { lessonId, isReady: hasChapters && areRecordsKnown };
};

/** Begins a prepared lesson of a sprint. The clock goes on from lesson to lesson. */
export const startSprintLesson =
  (lessonId: Id, challenge: Challenge): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(startLesson(state.userProfile, getLessonFromId(state, lessonId)));
    leadOn(() => dispatch(goToLesson({ lessonId, challenge })));
  };
