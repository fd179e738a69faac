/*
 * Gives a screen what it needs to let a learner leave: whether leaving is offered, the time still
 * missing, a leave action and a dialog. The caller must render the dialog, because with time left
 * the leave action only opens it, and the lesson closes on confirmation.
 */
import { useState } from 'react';
import { getIntegrationType } from '@/app/context/appParamsSelectors';
import { getMainColor } from '@/design-system/design/designSelectors';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { useTranslate } from '@/i18n/useTranslate';
import { LESSON_LOCKED_INTEGRATION_TYPE } from '@/model/integrationTypes';
import type { DecoratedLesson } from '@/model/lesson/types';
import { getRemainingTimeByCid } from '@/model/progress/recordSelectors';
import { isAchieved } from '@/model/progress/scoring';
import type { LessonActive } from '@/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { formatDuration } from './durations';
import { closeLesson } from './navigation/closeLesson';

interface LeaveInputs {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  /** The learner stays after all. */
  readonly onStay?: () => void;
}

/**
 * The way out of a lesson. Who has not spent the minimum time yet is told so first. A launch that holds one lesson alone
 * has no way out.
 */
export const useLeaveLesson = ({ lesson, lessonActive, onStay }: LeaveInputs) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const integrationType = useAppSelector(getIntegrationType);
  const remaining = useAppSelector((state) => getRemainingTimeByCid(state, lessonActive?.clientId, lesson));
  const [isAsking, setIsAsking] = useState(false);

  // Asks only if the lesson has a minimum time, some of it remains and the lesson isn't achieved.
  // With time remaining on an unfinished lesson the dialog opens; once achieved, leaving is
  // immediate.
  const isTimeLeft =
    Boolean(lesson?.timeManagement?.hasMinimumTimeToFinish) &&
    remaining > 0 &&
    !isAchieved(lesson, lessonActive);
  const duration = formatDuration(remaining);

  // Serves both as the direct way out and as the dialog's confirmation, so it closes the dialog in
  // either case.
  const leaveNow = (): void => {
    setIsAsking(false);
    dispatch(closeLesson());
  };
  const stay = (): void => {
    setIsAsking(false);
    onStay?.();
  };
  // canLeave only informs: leave doesn't check it, so the caller has to. A launch without an
  // integration type can be left.
  return {
    canLeave: !integrationType || !LESSON_LOCKED_INTEGRATION_TYPE.has(integrationType),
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
