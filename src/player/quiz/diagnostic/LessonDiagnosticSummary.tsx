/*
 * Joins the lesson from the lesson screen props with the design from the store and passes both to
 * the results screen, together with the diagnostic quiz that is worked out from that lesson. The
 * button of that screen goes back.
 */
import { goBack } from '@/app/navigation/navigationService';
import { getDesign } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { getLessonDiagnosticsQuizz } from '@/model/lesson/getters';
import { useLessonScreenProps } from '@/player/stack/lessonContext';
import { useAppSelector } from '@/store/hooks';
import { DiagnosticResultsScreen } from './DiagnosticResultsScreen';

/** The results of all diagnostic quizzes of a lesson, looked at from its start page. */
export default function LessonDiagnosticSummary() {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  // The lesson may still be absent; the check below then draws nothing and keeps
  // getLessonDiagnosticsQuizz from being called without one.
  const { lesson } = useLessonScreenProps();
  return (
    lesson && (
      <DiagnosticResultsScreen
        lesson={lesson}
        quizz={getLessonDiagnosticsQuizz(lesson)}
        design={design}
        btnLabel={t('global-user:lesson.chapter.button.continue')}
        onPress={goBack}
      />
    )
  );
}
