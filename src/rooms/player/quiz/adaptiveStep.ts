/*
 * Reports an answered question to the adaptive service and acts on the reply. The exported thunk
 * builds the request and hands back its observable, with the navigation attached as a side effect.
 * That side effect runs when the caller subscribes, once for each subscriber, and is skipped when
 * the request fails; the error is left to the caller.
 */
import { type Observable, tap } from 'rxjs';
import { saveAdaptiveOutcome } from '@/common/navigation/lesson/openAdaptiveLesson';
import { goToLessonActivitySimple, goToLessonEndPageSimple } from '@/common/navigation/lesson/routeActions';
import { type AdaptiveStep, sendLessonALResource } from '@/core/learner-api/progress/adaptiveRequests';
import { isQuestionAnswerValid } from '@/core/model/answers/questionAnswers';
import { findNextJump } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import type { LessonActive } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';

interface AnsweredQuestion {
  readonly lesson: DecoratedLesson;
  readonly lessonActive: LessonActive;
  readonly question: QuizzQuestion;
}

/**
 * Turns a reply into navigation. Without a body, or with a status not named here, the learner
 * stays where they are.
 */
const follow =
  ({ lesson, lessonActive }: AnsweredQuestion, step: AdaptiveStep | undefined): Thunk =>
  (dispatch) => {
    const status = step?.learning_path_status;
    if (status === 'Succeeded' || status === 'Failed') {
      // The record is read again because it may have changed while the request was under way. The
      // outcome is dispatched before the end page opens; with no record nothing is saved, but the
      // end page opens all the same.
      const current = dispatch(getCurrentLessonActive(lessonActive));
      if (current) dispatch(saveAdaptiveOutcome(current, status === 'Succeeded'));
      dispatch(goToLessonEndPageSimple());
    } else if (status === 'InProgress') {
      // The service names a question by id, and this finds its place in the lesson. For InProgress
      // with the id of the third question of a chapter, the learner goes to that chapter and
      // question. Without a quizzName there is no place to go, so nothing is dispatched.
      const { chapterIdx, questionIdx, quizzName } = findNextJump({
        lesson,
        questionId: step?.lms_resource_id,
      });
      if (quizzName)
        dispatch(
          goToLessonActivitySimple({
            chapterIndex: chapterIdx,
            contentIndex: questionIdx,
            contentType: quizzName,
          }),
        );
    }
  };

/** In an adaptive lesson the service chooses the next question by the answers so far, or ends the lesson. */
export const continueAdaptiveLesson =
  (answered: AnsweredQuestion): Thunk<Observable<HttpResponse<AdaptiveStep>>> =>
  (dispatch) => {
    const { lesson, question } = answered;
    // The record in the store is preferred, as it should hold the newest answers; the one passed
    // in is the fallback, so a request can still be made.
    const current = dispatch(getCurrentLessonActive(answered.lessonActive)) ?? answered.lessonActive;
    // The score knows no middle: a valid answer sends 100, any other 0. The lesson's id serves as
    // both objective and learning path.
    return dispatch(
      sendLessonALResource(current, {
        score: isQuestionAnswerValid(question, current) ? 100 : 0,
        lms_resource_id: question._id,
        lms_objective_id: lesson._id,
        lms_learning_path_id: lesson._id,
      }),
    ).pipe(tap(({ body }) => dispatch(follow(answered, body))));
  };
