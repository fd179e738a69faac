/*
 * Turns the chapter and question ids in the session's status into the records of the lesson that
 * the live screens draw.
 */
import { getQuestionById, getQuizzForQuestionId, getQuizzName } from '@/core/model/chapter/rules';
import { getChapterById } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';

/** The question that the presenter has put on the screens. */
export const findLiveQuestion = (lesson: DecoratedLesson, session: LessonSession) => {
  // A session without status data yields no ids; null ids become undefined for the lookups.
  const { _currentChapterId, _currentQuestionId } = session.statusData ?? {};
  const chapter = getChapterById(lesson, _currentChapterId ?? undefined);
  const questionId = _currentQuestionId ?? undefined;
  const question = getQuestionById(chapter, questionId);
  const quizz = getQuizzForQuestionId(chapter, questionId);
  const quizzName = getQuizzName(chapter, questionId);
  // All or nothing: one missing part, or an empty quizz name, gives undefined.
  return chapter && question && quizz && quizzName ? { chapter, question, quizz, quizzName } : undefined;
};
