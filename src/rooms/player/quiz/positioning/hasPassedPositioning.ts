import { getAnswer, isQuestionAnswered } from '@/core/model/answers/questionAnswers';
import {
  hasStartedAtleastOneContent,
  isChapterCompleted,
  isChapterEntryQuizzCompleteSuccess,
} from '@/core/model/chapter/progress';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';

/**
 * The entry quiz was there to find out what the learner knows, and all of it was right. Whoever has begun to read all
 * the same has chosen: coming back to the quiz must not ask again, as closing the question leaves the chapter out.
 */
export const hasPassedPositioning = (
  chapter: Chapter,
  question: QuizzQuestion,
  lessonActive: LessonActive | null | undefined,
): boolean =>
  chapter.entryQuizz?.isPositioningQuiz === true &&
  chapter.entryQuizz.type !== 'evaluation' &&
  isQuestionAnswered(getAnswer(lessonActive, question._id)) &&
  isChapterEntryQuizzCompleteSuccess(chapter, lessonActive) &&
  !hasStartedAtleastOneContent(chapter, lessonActive) &&
  !isChapterCompleted(chapter, lessonActive);
