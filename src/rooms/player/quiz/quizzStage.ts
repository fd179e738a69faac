/*
 * Chooses by the first check that fits whether the question shows or a page in its place. It keeps
 * no state: the caller hands in the record and whether the start page was left.
 */
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import {
  getQuizzStartTimeStamp,
  isEvaluationQuizzCompleted,
  isIterationLimitReached,
} from '@/core/model/quiz/rules';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';

interface StageInputs {
  readonly quizz: Quizz;
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly questionIndex: number;
  readonly isReviewing: boolean;
  readonly isPreview: boolean;
  /** The learner has left the start page of an iterative quiz. */
  readonly hasStartedIteration: boolean;
}

export type QuizzStage =
  'question' | 'evaluation-start' | 'evaluation-over' | 'iteration-start' | 'iteration-limit';

/** What stands in the place of the question, if anything. Authors and reviewers always see the question. */
export const getQuizzStage = ({
  quizz,
  lesson,
  lessonActive,
  questionIndex,
  isReviewing,
  isPreview,
  hasStartedIteration,
}: StageInputs): QuizzStage => {
  if (isReviewing || isPreview) return 'question';
  if (quizz.type === 'evaluation') {
    const place = { lessonActive, quizzId: quizz._id };
    // Completion is tested before the start, because a quiz that is over has a start time too and
    // would show its question again.
    if (isEvaluationQuizzCompleted(place)) return 'evaluation-over';
    return getQuizzStartTimeStamp(place) ? 'question' : 'evaluation-start';
  }
  // Once the lesson is achieved neither limit nor start page applies: attempt 3 of 2 still shows
  // the question.
  if (quizz.type === 'iterative' && !isAchieved(lesson, lessonActive)) {
    if (isIterationLimitReached(quizz, lessonActive)) return 'iteration-limit';
    // A learner who comes back at question 1 sees it at once, even when hasStartedIteration is
    // false.
    if (questionIndex === 0 && !hasStartedIteration) return 'iteration-start';
  }
  return 'question';
};
