/*
 * Builds the stack of steps for one chapter and hands the chapter's index, through a context, to
 * whatever is rendered inside. The index comes from the route's params, the lesson and its record
 * from the context of the enclosing lesson stack. Each step starts with the same address params,
 * and the stack opens on its loading step, which leads on once the chapters are there. Beside the
 * rendering, one effect marks the chapter as started and another preloads the lesson's screens.
 */
import { useEffect } from 'react';
import { getAddressParams } from '@/common/navigation/lesson/lessonParams';
import { createCustomStackNavigator } from '@/common/navigation/navigators/createCustomStackNavigator';
import { restBeneath } from '@/common/navigation/navigators/RestingBeneath';
import { LESSON_CHAPTER_STACK_ROUTES as CHAPTER } from '@/common/navigation/routes';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { useAppDispatch } from '@/core/store/hooks';
import { LessonContentPageRoot } from '@/rooms/player/content/LessonContentPageRoot';
import { LessonChapterStartPage } from '@/rooms/player/cover/LessonChapterStartPage';
import { markNotionAsStarted } from '@/rooms/player/progress/progressTracking';
import { LessonEndQuizzRoot, LessonEntryQuizzRoot } from '@/rooms/player/quiz/quizzRoots';
import { LessonChapterFrame } from './LessonChapterFrame';
import { LessonLoadingChapterRoot } from './LessonLoadingChapterRoot';
import { LessonChapterRoutesContext, useLessonScreenProps } from './lessonContext';
import { ChapterDiagnosticRoot, preloadLessonScreens } from './lessonScreens';

const Stack = createCustomStackNavigator();

/**
 * Pairs each route name with its component. The stack opens by name, through `initialRouteName`,
 * so the order here doesn't decide where it begins.
 */
const steps = [
  [CHAPTER.Loading, LessonLoadingChapterRoot],
  [CHAPTER.ChapterStart, LessonChapterStartPage],
  [CHAPTER.EntryQuizz, LessonEntryQuizzRoot],
  [CHAPTER.ContentPage, LessonContentPageRoot],
  [CHAPTER.EndQuizz, LessonEndQuizzRoot],
  [CHAPTER.DiagnosticSummary, ChapterDiagnosticRoot],
] as const;

/** The steps of one chapter, one above the other. */
export const LessonChapterStackNavigator = ({ route }: ScreenProps<'LessonChapter'>) => {
  const dispatch = useAppDispatch();
  const screen = useLessonScreenProps();
  const { lesson, lessonActive, reviewedUserId } = screen;
  // Without params this is the first chapter, index 0. The id below stays undefined until the
  // chapters have come, and the effect that marks the start waits for it.
  const chapterIndex = route.params?.chapterIndex ?? 0;
  const chapterId = lesson?.chapters?.[chapterIndex]?._id;

  // Stands in for the whole record among the dependencies: a new object for the same attempt
  // doesn't mark the chapter again, a new `clientId` does.
  const attempt = lessonActive?.clientId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a chapter is begun once in each attempt.
  useEffect(() => {
    // Looking at somebody else's record must not begin a chapter in it.
    if (chapterId && !reviewedUserId) dispatch(markNotionAsStarted(lessonActive, chapterId));
  }, [chapterId, attempt, reviewedUserId, dispatch]);

  const chapters = lesson?.chapters;
  useEffect(() => {
    if (chapters) preloadLessonScreens(chapters);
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
