/*
 * Shows a cross that closes the lesson, either at once or after a question. The press decides
 * between the two, and both ways end in the same close function. For a launched lesson the
 * component draws nothing, neither button nor dialog.
 */
import { use, useState } from 'react';
import { StyleSheet } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { getMainColor } from '@/core/context/design/designSelectors';
import { isLaunchedLesson } from '@/core/context/launch/launch';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonRoutesContext } from '@/rooms/player/stack/lessonContext';

interface LessonCloseButtonProps {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  /**
   * Falls back to the main color. A header with a colored background passes its own, or the cross
   * could vanish in it.
   */
  readonly color?: string;
  /** Nothing is under way: no question is asked. */
  readonly isFree?: boolean;
}

/** Leaves the lesson. Nothing leads out of the one that the app was opened for. */
export const LessonCloseButton = ({
  lesson,
  lessonActive,
  color,
  isFree = false,
}: LessonCloseButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The id from the route context comes first, so the check below works before the lesson is
  // loaded. The lesson's own id counts where the context has none.
  const { lessonId = lesson?._id } = use(LessonRoutesContext);
  const isLaunched = useAppSelector((state) => isLaunchedLesson(state, lessonId));
  const [isAsking, setIsAsking] = useState(false);
  // Stands after the last hook, so the number of hooks stays the same when isLaunched changes.
  if (isLaunched) return null;

  // Serves the direct press and the confirmed question. It puts the dialog away before it
  // dispatches, so the question does not stay open if this component remains mounted.
  const close = (): void => {
    setIsAsking(false);
    dispatch(closeLesson());
  };
  // The question is skipped if isFree is set or the lesson counts as achieved. Otherwise the press
  // merely opens the dialog: yes runs close, and no hides it and leaves the lesson as it was.
  return (
    <>
      <AccessibleTouchable
        accessibilityRole="button"
        accessibilityLabel={t('global-user:lesson.close.quit')}
        onPress={isFree || isAchieved(lesson, lessonActive) ? close : () => setIsAsking(true)}
        customWrapperStyle={styles.button}
      >
        <XIcon size={24} color={color ?? mainColor} />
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
