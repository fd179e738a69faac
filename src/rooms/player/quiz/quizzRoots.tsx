/*
 * Makes the screens of the entry quiz and the end quiz from one factory; they differ in the
 * chapter field that they read. The place comes from the route and the lesson context, a guard
 * sends away whoever may not be there, and LessonQuizzScreen gets the rest.
 */
import { useIsFocused } from '@react-navigation/native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { goToFirstAvailableLessonContent } from '@/common/navigation/lesson/lessonNavigation';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { selectedQuestions } from '@/core/model/quiz/rules';
import type { QuizzName } from '@/core/model/quiz/vocabularies';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { canAccessLessonContent } from '@/rooms/player/guards/lessonAccess';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { useLessonChapterScreenProps, useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { LessonQuizzScreen } from './LessonQuizzScreen';

const createQuizzRoot =
  (quizzName: QuizzName) =>
  ({ route }: ScreenProps<'LessonEndQuizz'>) => {
    const dispatch = useAppDispatch();
    const isFocused = useIsFocused();
    const screen = useLessonScreenProps();
    const { lesson, lessonActive, lessonId, sessionId, challenge, selectedBattleId } = screen;
    const { chapterIndex } = useLessonChapterScreenProps();
    // NaN stands for an absent index and fails the finite test in the guard, while a real 0 is
    // kept.
    const questionIndex = route.params?.questionIndex ?? Number.NaN;
    const chapter = lesson?.chapters?.[chapterIndex];
    const quizz = chapter?.[quizzName];

    // The guard returns the action that leads away, or undefined to stay. Without a lesson,
    // chapter or index the lesson closes. Index 5 among three selected questions finds no
    // contentId and leads to the first available content.
    useRouteGuard(() => {
      if (!lessonId || !chapter || !Number.isFinite(questionIndex)) return closeLesson();
      const access = {
        lessonId,
        chapterIndex,
        sessionId,
        contentId: selectedQuestions(quizz, lessonActive)[questionIndex]?._id,
        selectedBattleId: lessonActive?.battleId,
        reviewedUserId: screen.reviewedUserId,
        reviewedLessonActiveId: screen.reviewedLessonActiveId,
      };
      // As a thunk the check reads the state at the moment the guard runs, without subscribing the
      // screen to it.
      const mayBeHere: Thunk<boolean> = (_dispatch, getState) => canAccessLessonContent(getState(), access);
      return access.contentId && dispatch(mayBeHere)
        ? undefined
        : goToFirstAvailableLessonContent({ lessonId, challenge, selectedBattleId, sessionId });
    }, [questionIndex]);

    // Another chapter gets a new screen through the key, whereas another question keeps the same
    // one. Without focus the screen is unmounted and loses its local state.
    return isFocused && chapter && quizz ? (
      <LessonQuizzScreen
        key={chapterIndex}
        screen={screen}
        chapter={chapter}
        chapterIndex={chapterIndex}
        questionIndex={questionIndex}
        quizz={quizz}
        quizzName={quizzName}
      />
    ) : null;
  };

/**
 * Both are made once, at module level: a component created during a render would be a new type
 * each time and would mount anew.
 */
export const LessonEntryQuizzRoot = createQuizzRoot('entryQuizz');
export const LessonEndQuizzRoot = createQuizzRoot('quizz');
