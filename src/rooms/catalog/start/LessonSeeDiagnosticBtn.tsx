/*
 * Renders a button as wide as its column that leads to the diagnostic of a lesson. It checks
 * nothing itself: whether the lesson is achieved and has a diagnostic quiz has to be settled
 * before it is rendered.
 */
import { StyleSheet } from 'react-native';
import { goToLessonDiagnostic } from '@/common/navigation/lesson/routeActions';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Design } from '@/core/model/records/organisation';
import { useAppDispatch } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useTranslate } from '@/i18n/useTranslate';

interface LessonSeeDiagnosticBtnProps {
  /**
   * Just its id is used, for the route.
   */
  readonly lesson: DecoratedLesson;
  /**
   * Gives the button its color. Passed in, as the page has read it from the store already.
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

const styles = StyleSheet.create({ fullWidth: { width: '100%' } });
