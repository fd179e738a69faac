import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { LESSON_LOCKED_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { useTranslate } from '@/i18n/useTranslate';

interface LessonCloseButtonProps {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly color?: string;
  /** Nothing is under way: no question is asked. */
  readonly isFree?: boolean;
}

/** Leaves the lesson. A launch that holds one lesson alone has no way out. */
export const LessonCloseButton = ({
  lesson,
  lessonActive,
  color,
  isFree = false,
}: LessonCloseButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const integrationType = useAppSelector(getIntegrationType);
  const [isAsking, setIsAsking] = useState(false);
  if (integrationType && LESSON_LOCKED_INTEGRATION_TYPE.has(integrationType)) return null;

  const close = (): void => {
    setIsAsking(false);
    dispatch(closeLesson());
  };
  return (
    <>
      <AccessibleTouchable
        accessibilityRole="button"
        accessibilityLabel={t('global-user:lesson.close.quit')}
        onPress={isFree || isAchieved(lesson, lessonActive) ? close : () => setIsAsking(true)}
        customWrapperStyle={styles.button}
      >
        <XIcon size={22} color={color ?? mainColor} />
      </AccessibleTouchable>
      <AppConfirmModal
        isVisible={isAsking}
        mainColor={mainColor}
        title={t('global-user:lesson.close.title')}
        description={t('global-user:lesson.close.question')}
        confirmBtnLabel={t('global-user:lesson.close.yes')}
        closeBtnLabel={t('global-user:lesson.close.no')}
        onConfirm={close}
        onClose={() => setIsAsking(false)}
      />
    </>
  );
};

const styles = StyleSheet.create({
  button: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
