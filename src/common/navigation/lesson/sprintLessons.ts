import { useEffect } from 'react';
import { lessonDisplayed } from '@/core/context/appContextActions';
import { fetchLessonChapters } from '@/core/learner-api/lessons/requests';
import { startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import type { Thunk } from '@/core/store/types';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { goToLesson } from './lessonNavigation';
import type { Challenge } from './lessonParams';

/**
 * Brings a lesson's chapters before it is begun, from the device or from the service, and tells whether they are there.
 * An attempt draws its questions from them when it starts.
 */
export const usePreparedLesson = (lessonId: Id | undefined): boolean => {
  const dispatch = useAppDispatch();
  const isReady = useAppSelector((state) => Boolean(getLessonFromId(state, lessonId)?.chapters?.length));
  const awaitedId = isReady ? undefined : lessonId;
  useEffect(() => {
    if (!awaitedId) return undefined;
    dispatch(lessonDisplayed(awaitedId));
    const request = dispatch(fetchLessonChapters(awaitedId))
      .pipe(retryLost())
      .subscribe({ error: () => {} });
    return () => request.unsubscribe();
  }, [awaitedId, dispatch]);
  return isReady;
};

/** Begins a prepared lesson of a sprint. The clock goes on from lesson to lesson. */
export const startSprintLesson =
  (lessonId: Id, challenge: Challenge): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(startLesson(state.userProfile, getLessonFromId(state, lessonId)));
    onNextFrame(() => dispatch(goToLesson({ lessonId, challenge })));
  };
