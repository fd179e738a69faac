/*
 * Finds the quiz that the route names in the current chapter and shows its results when it is a
 * diagnostic one. For anything else the route guard leads to the first available content of the
 * lesson, and nothing is drawn meanwhile. From the results the learner goes on to what follows the
 * quiz in the lesson.
 */
import { leadOn } from '@/common/navigation/lesson/leadOn';
import {
  goToFirstAvailableLessonContent,
  goToNextContent,
} from '@/common/navigation/lesson/lessonNavigation';
import { getDesign } from '@/core/context/design/designSelectors';
import { getRemainingTimeByCid } from '@/core/model/progress/recordSelectors';
import { selectedQuestions } from '@/core/model/quiz/rules';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { useLessonChapterScreenProps, useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { DiagnosticResultsScreen } from './DiagnosticResultsScreen';

interface ChapterDiagnosticRootProps {
  /**
   * Both the params and the name may be absent; the name then falls back to 'quizz'.
   */
  readonly route: { readonly params?: { readonly quizzName?: QuizzName } };
}

/** The results of one quiz, as a step of its chapter. */
export default function ChapterDiagnosticRoot({ route }: ChapterDiagnosticRootProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const {
    lesson,
    lessonId,
    lessonActive,
    sessionId,
    selectedBattleId,
    challenge,
    reviewedUserId,
    reviewedLessonActiveId,
  } = useLessonScreenProps();
  const { chapterIndex } = useLessonChapterScreenProps();
  const remainingTime = useAppSelector((state) =>
    getRemainingTimeByCid(state, lessonActive?.clientId, lesson),
  );
  const quizzName = route.params?.quizzName ?? 'quizz';
  // Each step may be missing: no lesson yet, no such chapter, or no quiz of that name. All of them
  // end as undefined and so count as having no results.
  const quizz = lesson?.chapters?.[chapterIndex]?.[quizzName];
  // Since this is a constant, TypeScript also carries the check over to quizz, which can be used
  // as present after the early return.
  const hasResults = quizz?.type === 'diagnostic';
  // Undefined means stay; an action means go there instead.
  useRouteGuard(() =>
    hasResults
      ? undefined
      : goToFirstAvailableLessonContent({ lessonId, selectedBattleId, challenge, sessionId }),
  );
  // Must come after the hooks above, which have to run on each render, with or without results.
  if (!lesson || !hasResults) return null;

  // Moves on as if from the last question of the quiz: with five selected questions contentIndex
  // is 4. The session and battle come from the attempt's own record here, not from the screen as
  // in the guard above. The reviewed user and attempt are passed along too.
  const goOn = (): void => {
    leadOn(() =>
      dispatch(
        goToNextContent({
          lessonId: lesson._id,
          sessionId: lessonActive?._lessonSessionId,
          selectedBattleId: lessonActive?.battleId,
          chapterIndex,
          contentIndex: selectedQuestions(quizz, lessonActive).length - 1,
          contentType: quizzName,
          isOnDiagnostiscResults: true,
          reviewedUserId,
          reviewedLessonActiveId,
          remainingTimeToComplete: remainingTime,
        }),
      ),
    );
  };
  return (
    <DiagnosticResultsScreen
      lesson={lesson}
      quizz={quizz}
      design={design}
      btnLabel={t('global-user:lesson.chapter.button.continue')}
      onPress={goOn}
    />
  );
}
