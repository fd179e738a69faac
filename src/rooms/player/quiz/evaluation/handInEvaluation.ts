/*
 * Closes a running test in the store and then grants the points for its answers. The thunk first
 * fetches the current record, stops unless the test is started and still open, and dispatches the
 * end before the points.
 */
import { finishQuizzEvaluation } from '@/core/learner-api/progress/actions';
import { sumBy } from '@/core/model/collections';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import { getPointsForQuestion } from '@/core/model/progress/scoring';
import { addQuizzPoints } from '@/core/model/quiz/pointActions';
import { getQuizzStartTimeStamp, isEvaluationQuizzCompleted, isQuizNeutral } from '@/core/model/quiz/rules';
import { QUIZZ_NAMES, type QuizzName } from '@/core/model/quiz/vocabularies';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';
import type { Thunk } from '@/core/store/types';

interface HandedIn {
  readonly lesson?: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly quizz: Quizz;
  readonly quizzName: QuizzName;
}

/** Ends a test, once: only now do its right answers bring their points. */
export const handInEvaluation =
  ({ lesson, lessonActive, quizz, quizzName }: HandedIn): Thunk =>
  (dispatch) => {
    // The record passed in may lack the latest answers, so checks and points use the one fetched
    // here.
    const current = dispatch(getCurrentLessonActive(lessonActive));
    const place = { lessonActive: current, quizzId: quizz._id };
    // This guard makes a repeated call harmless: a completed test returns before any dispatch.
    if (!current || !getQuizzStartTimeStamp(place) || isEvaluationQuizzCompleted(place)) return;
    dispatch(finishQuizzEvaluation(current, quizz));
    // Neutral quizzes and adaptive lessons are ended as well, but bring no points.
    if (isQuizNeutral(quizz) || isAdaptiveLesson(lesson)) return;
    const isEntryQuizz = quizzName === QUIZZ_NAMES.BEFORE;
    dispatch(
      addQuizzPoints(
        sumBy(quizz.questions, (question) => getPointsForQuestion(question, current, isEntryQuizz)),
      ),
    );
  };
