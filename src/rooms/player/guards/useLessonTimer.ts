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
  // An attempt in a session counts with the ordinary one, unless it began before there was any.
  const record =
    useAppSelector((state) =>
      getTimeSpentByCid(state, lessonActive?.clientId) ? lessonActive : getActiveLesson(state, lesson?._id),
    ) ?? lessonActive;
  const clientId = record?.clientId;
  const isDone = record?.achieved === 100;
  const counted = useAppSelector((state) => getTimeSpentByCid(state, clientId)) ?? 0;
  const isActive = useAppSelector(isUserActive);
  const integrationType = useAppSelector(getIntegrationType);

  const known = Math.max(lessonActive?.timeSpent ?? 0, record?.timeSpent ?? 0);
  const timeSpent = Math.max(counted, known);
  const remaining = Math.max(0, duration - timeSpent);
  const isPreview = integrationType !== undefined && PREVIEW_INTEGRATION_TYPE.has(integrationType);
  const isAsked = hasMinimumTimeToFinish && !isDone && !isPreview && !isReviewing;
  const isRunning = isAsked && isActive && remaining > 0;

  const count = (): void => {
    if (clientId) dispatch(saveTimeSpent({ cid: clientId, timeSpent: timeSpent + TICK }));
  };
  const catchUp = useEffectEvent(count);
  // What holds the learner up goes by the time counted here. It begins with the first second, or the way on would look
  // open, and takes over what was spent on other devices, or it would stand still short of the end.
  const isBehind = Boolean(clientId) && isAsked && (!counted || counted < known);
  useLayoutEffect(() => {
    if (isBehind) catchUp();
  }, [isBehind]);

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
