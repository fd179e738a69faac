import { useEffect } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { getAddressParams } from '@/common/navigation/lesson/lessonParams';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { restBeneath } from '@/common/navigation/navigators/RestingBeneath';
import { LESSON_CHAPTER_STACK_ROUTES as CHAPTER } from '@/common/navigation/routes';
import { hasAnyDiagnosticQuizz } from '@/core/model/lesson/getters';
import { useAppDispatch } from '@/core/store/hooks';
import { LessonContentPageRoot } from '@/rooms/player/content/LessonContentPageRoot';
import { LessonChapterStartPage } from '@/rooms/player/cover/LessonChapterStartPage';
import { markNotionAsStarted } from '@/rooms/player/progress/progressTracking';
import { preloadQuestionViews } from '@/rooms/player/questions/questionViews';
import { LessonEndQuizzRoot, LessonEntryQuizzRoot } from '@/rooms/player/quiz/quizzRoots';
import { LessonChapterFrame } from './LessonChapterFrame';
import { LessonLoadingChapterRoot } from './LessonLoadingChapterRoot';
import { LessonChapterRoutesContext, useLessonScreenProps } from './lessonContext';

const Stack = createCustomStackNavigator();
const ChapterDiagnosticRoot = lazyScreen(
  () => import('@/rooms/player/quiz/diagnostic/ChapterDiagnosticRoot'),
);

const steps = [
  [CHAPTER.Loading, LessonLoadingChapterRoot],
  [CHAPTER.ChapterStart, LessonChapterStartPage],
  [CHAPTER.EntryQuizz, LessonEntryQuizzRoot],
  [CHAPTER.ContentPage, LessonContentPageRoot],
  [CHAPTER.EndQuizz, LessonEndQuizzRoot],
  [CHAPTER.DiagnosticSummary, ChapterDiagnosticRoot],
] as const;

interface ChapterRouteProps {
  readonly route: { readonly params?: { readonly chapterIndex?: number } };
}

/** The steps of one chapter, one above the other. */
export const LessonChapterStackNavigator = ({ route }: ChapterRouteProps) => {
  const dispatch = useAppDispatch();
  const screen = useLessonScreenProps();
  const { lesson, lessonActive, reviewedUserId } = screen;
  const chapterIndex = route.params?.chapterIndex ?? 0;
  const chapterId = lesson?.chapters?.[chapterIndex]?._id;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a chapter is begun once, whatever happens to the record.
  useEffect(() => {
    if (chapterId && !reviewedUserId) dispatch(markNotionAsStarted(lessonActive, chapterId));
  }, [chapterId, reviewedUserId, dispatch]);

  // The results must open at once, also when the line has gone meanwhile.
  const hasDiagnostic = hasAnyDiagnosticQuizz(lesson);
  useEffect(() => {
    if (hasDiagnostic) ChapterDiagnosticRoot.preload().catch(() => {});
  }, [hasDiagnostic]);

  // So must every question.
  const chapters = lesson?.chapters;
  useEffect(() => {
    const quizzes = chapters?.flatMap(({ entryQuizz, quizz }) => [entryQuizz, quizz]);
    preloadQuestionViews(quizzes?.flatMap((quizz) => quizz?.questions ?? []) ?? []);
  }, [chapters]);

  const addressParams = getAddressParams(screen);
  return (
    <LessonChapterRoutesContext value={{ chapterIndex }}>
      <Stack.Navigator
        initialRouteName={CHAPTER.Loading}
        WrapperComponent={LessonChapterFrame}
        screenOptions={{ animation: 'none' }}
      >
        {steps.map(([name, component]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            initialParams={addressParams}
            layout={restBeneath}
          />
        ))}
      </Stack.Navigator>
    </LessonChapterRoutesContext>
  );
};
