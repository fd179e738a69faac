/*
 * Finishes a test and then gives out its points, in one thunk. The attempt must have been started
 * and not yet completed, otherwise nothing is dispatched beyond the lookup.
 */
import { finishQuizzEvaluation } from '@/learner-api/progress/actions';
import { isQuestionAnswerValid, isQuestionNeutral } from '@/model/answers/questionAnswers';
import { isAdaptiveLesson } from '@/model/lesson/getters';
import type { DecoratedLesson } from '@/model/lesson/types';
import { getCurrentLessonActive } from '@/model/progress/recordSelectors';
import { addQuizzPoints } from '@/model/quiz/pointActions';
import {
  getQuizzStartTimeStamp,
  isEvaluationQuizzCompleted,
  isQuizNeutral,
  selectedQuestions,
} from '@/model/quiz/rules';
import type { QuizzName } from '@/model/quiz/vocabularies';
import type { LessonActive } from '@/model/records/progress';
import type { Quizz } from '@/model/records/questions';
import type { Thunk } from '@/store/types';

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
    // All that follows goes by the attempt returned here, not by the one the caller passed in.
    const current = dispatch(getCurrentLessonActive(lessonActive));
    const place = { lessonActive: current, quizzId: quizz._id };
    // Has to come before the finish: once the quiz counts as completed, another call ends here and
    // brings no points a second time.
    if (!current || !getQuizzStartTimeStamp(place) || isEvaluationQuizzCompleted(place)) return;
    dispatch(finishQuizzEvaluation(current, quizz));
    // A neutral quiz or an adaptive lesson is still finished above and merely brings no points.
    if (isQuizNeutral(quizz) || isAdaptiveLesson(lesson)) return;
    for (const question of selectedQuestions(quizz, current)) {
      // One dispatch for each right answer: of five selected questions, with one neutral and three
      // others right, it runs three times.
      if (!isQuestionNeutral(question) && isQuestionAnswerValid(question, current))
        dispatch(addQuizzPoints(quizzName));
    }
  };
