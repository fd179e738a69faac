/*
 * Finds the id of what a chapter's stack shows at the moment, from the navigation state alone. The
 * topmost route's params tell whether it is a question or a content page, and the index in them is
 * looked up in the lesson's data.
 */
import { getLastState, type NavigationStateLike } from '@/common/navigation/navigationState';
import { LESSON_CHAPTER_STACK_ROUTES } from '@/common/navigation/routes';
import { getChapterContentPages } from '@/core/model/chapter/steps';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectedQuestions } from '@/core/model/quiz/rules';
import type { LessonActive } from '@/core/model/records/progress';

interface StepParams {
  readonly questionIndex?: number;
  readonly contentPageIndex?: number;
  readonly quizzName?: 'entryQuizz' | 'quizz';
}

/** Which question or page a chapter's stack shows; nothing on its cover page. */
export const getCurrentActivityIdFromNavigation = (
  chapterStack: NavigationStateLike,
  chapterIndex: number,
  lesson: DecoratedLesson | undefined,
  lessonActive: LessonActive | null | undefined,
): string | undefined => {
  const routes = getLastState(chapterStack)?.routes;
  // The last route lies on top, so it is the step being shown.
  const step = routes?.at(-1);
  const { questionIndex, contentPageIndex, quizzName = 'quizz' } = (step?.params ?? {}) as StepParams;
  const chapter = lesson?.chapters?.[chapterIndex];
  // Index 0 is a valid one, hence the test for a finite number and not for truthiness. On the
  // entry quiz, index 2 gives the id of the third question selected for this record; an index past
  // the end gives undefined.
  if (Number.isFinite(questionIndex)) {
    const name = step?.name === LESSON_CHAPTER_STACK_ROUTES.EntryQuizz ? 'entryQuizz' : 'quizz';
    return selectedQuestions(chapter?.[name], lessonActive)[questionIndex ?? 0]?._id;
  }
  if (Number.isFinite(contentPageIndex)) return getChapterContentPages(chapter)[contentPageIndex ?? 0]?._id;
  return step?.name === LESSON_CHAPTER_STACK_ROUTES.DiagnosticSummary
    ? `diagnostic-${chapter?.[quizzName]?._id}`
    : undefined;
};
