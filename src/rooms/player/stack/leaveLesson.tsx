/*
 * Provides the way out of a lesson as a hook: whether one may leave, the time still to be spent,
 * the function to call, and the modal to render. While minimum time is left, `leave` only opens
 * the modal, and its confirm button does the leaving; otherwise `leave` closes the lesson
 * directly. The caller has to render `confirmation`, or the question never appears.
 */
import { useState } from 'react';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { getMainColor } from '@/core/context/design/designSelectors';
import { isLaunchedLesson } from '@/core/context/launch/launch';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getRemainingTimeByCid } from '@/core/model/progress/recordSelectors';
import { isAchieved } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { formatDuration } from '@/i18n/clockDurations';
import { useTranslate } from '@/i18n/useTranslate';

interface LeaveInputs {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  /** The learner stays after all. */
  readonly onStay?: () => void;
}

/**
 * The way out of a lesson. Who has not spent the minimum time yet is told so first. Nothing leads out
 * of the one that the app was opened for.
 */
export const useLeaveLesson = ({ lesson, lessonActive, onStay }: LeaveInputs) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The lesson that the app was launched with can't be left, which is reported below as
  // `canLeave`.
  const isLaunched = useAppSelector((state) => isLaunchedLesson(state, lesson?._id));
  const remaining = useAppSelector((state) => getRemainingTimeByCid(state, lessonActive?.clientId, lesson));
  const [isAsking, setIsAsking] = useState(false);

  // All three must hold: the lesson demands a minimum time, some of it is left, and the lesson
  // isn't achieved yet. With time remaining but no such demand, nobody is asked.
  const isTimeLeft =
    Boolean(lesson?.timeManagement?.hasMinimumTimeToFinish) &&
    remaining > 0 &&
    !isAchieved(lesson, lessonActive);
  const duration = formatDuration(remaining);

  // Serves both as the direct way out and as the modal's confirm action, so it also takes the
  // question away.
  const leaveNow = (): void => {
    setIsAsking(false);
    dispatch(closeLesson());
  };
  const stay = (): void => {
    setIsAsking(false);
    onStay?.();
  };
  // `leave` doesn't look at `canLeave` itself; that check is up to the caller. `remainingText` is
  // there exactly when leaving would ask first.
  return {
    canLeave: !isLaunched,
    remainingText: isTimeLeft ? duration : undefined,
    leave: isTimeLeft ? () => setIsAsking(true) : leaveNow,
    confirmation: (
      <AppConfirmModal
        isVisible={isAsking}
        mainColor={mainColor}
        title={t('global-user:lesson.finish.confirmLeaveCapsule')}
        description={t('global-user:lesson.finish.confirmLeaveCapsuleDescription', { duration })}
        confirmBtnLabel={t('global-user:lesson.finish.leaveCapsule')}
        closeBtnLabel={t('global-user:lesson.finish.continueCapsule')}
        onConfirm={leaveNow}
        onClose={stay}
      />
    ),
  };
};
