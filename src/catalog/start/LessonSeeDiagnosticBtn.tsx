/*
 * Renders a full-width button that leads to the diagnostic of a lesson, found by its id. It does
 * not check whether the lesson is finished or has a diagnostic, so that decision lies with whoever
 * renders it.
 */
import { StyleSheet } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useTranslate } from '@/i18n/useTranslate';
import type { DecoratedLesson } from '@/model/lesson/types';
import type { Design } from '@/model/records/organisation';
import { goToLessonDiagnostic } from '@/player/navigation/routeActions';
import { useAppDispatch } from '@/store/hooks';

interface LessonSeeDiagnosticBtnProps {
  readonly lesson: DecoratedLesson;
  /**
   * Passed in instead of read from the store; the button takes its main colour from it.
   */
  readonly design: Design;
}

/** Back to what the self-evaluations of a finished lesson said. */
export const LessonSeeDiagnosticBtn = ({ lesson, design }: LessonSeeDiagnosticBtnProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  return (
    <APPLabelButtonDWQ
      size="large"
      variant="primary-default"
      color={design.mainColor}
      label={t('global-user:lesson.chapter.quizz.diagnostic.seeResults')}
      onPress={() => dispatch(goToLessonDiagnostic(lesson._id))}
      style={styles.fullWidth}
    />
  );
};

/**
 * Goes to the button's own style; no container style is set here.
 */
const styles = StyleSheet.create({ fullWidth: { width: '100%' } });
