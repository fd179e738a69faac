import { goBack } from '@/common/navigation/navigationService';
import { getDesign } from '@/core/context/design/designSelectors';
import { getLessonDiagnosticsQuizz } from '@/core/model/lesson/getters';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { DiagnosticResultsScreen } from './DiagnosticResultsScreen';

/** The results of all diagnostic quizzes of a lesson, looked at from its start page. */
export default function LessonDiagnosticSummary() {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const { lesson } = useLessonScreenProps();
  const quizzes = getLessonDiagnosticsQuizz(lesson);
  const [quizz, ...others] = quizzes;
  useRouteGuard(() => (quizzes.length ? undefined : goBack));
  return (
    lesson && (
      <DiagnosticResultsScreen
        lesson={lesson}
        // One alone shows all its axes, as its own step does.
        quizz={quizz && !others.length ? quizz : quizzes}
        design={design}
        btnLabel={t('global-user:lesson.chapter.button.continue')}
        onPress={goBack}
      />
    )
  );
}
