import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { isUserActive } from '@/core/context/appContextSelectors';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { deleteTimeSpent, saveTimeSpent } from '@/core/learner-api/progress/lessonLifeCycle';
import { PREVIEW_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getActiveLesson, getTimeSpentByCid } from '@/core/model/progress/recordSelectors';
import type { Ms } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

const TICK = 1000;

/** Counts the time spent in a lesson that asks for a minimum, while the learner is there. Gives what remains. */
export const useLessonTimer = (
  lesson: DecoratedLesson | undefined,
  lessonActive: LessonActive | null | undefined,
  isReviewing = false,
): Ms => {
  const dispatch = useAppDispatch();
  const { hasMinimumTimeToFinish = false, duration = 0 } = lesson?.timeManagement ?? {};
  const stored = useAppSelector((state) => getActiveLesson(state, lesson?._id));
  const record = stored ?? lessonActive;
  const clientId = record?.clientId;
  const isDone = record?.achieved === 100;
  const counted = useAppSelector((state) => getTimeSpentByCid(state, clientId)) ?? 0;
  const isActive = useAppSelector(isUserActive);
  const integrationType = useAppSelector(getIntegrationType);

  const timeSpent = Math.max(counted, lessonActive?.timeSpent ?? 0, stored?.timeSpent ?? 0);
  const remaining = Math.max(0, duration - timeSpent);
  const isPreview = integrationType !== undefined && PREVIEW_INTEGRATION_TYPE.has(integrationType);
  const isAsked = hasMinimumTimeToFinish && !isDone && remaining > 0 && !isPreview && !isReviewing;
  const isRunning = isAsked && isActive;

  const count = (): void => {
    if (clientId) dispatch(saveTimeSpent({ cid: clientId, timeSpent: timeSpent + TICK }));
  };
  const begin = useEffectEvent(() => {
    if (!counted) count();
  });
  // Until time is counted the way on looks open: the first second counts as it begins.
  useLayoutEffect(() => {
    if (isAsked && clientId) begin();
  }, [isAsked, clientId]);

  const tick = useEffectEvent(count);
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(() => tick(), TICK);
    return () => clearInterval(timer);
  }, [isRunning]);

  useEffect(() => {
    if (isDone && clientId && hasMinimumTimeToFinish) dispatch(deleteTimeSpent(clientId));
  }, [isDone, clientId, hasMinimumTimeToFinish, dispatch]);

  return hasMinimumTimeToFinish ? remaining : 0;
};
