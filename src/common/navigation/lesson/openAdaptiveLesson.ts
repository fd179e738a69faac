/*
 * Asks the service for the learner's next step in an adaptive lesson and turns the answer into
 * navigation. If the lesson's record counts as achieved, the path is reset and the attempt retried
 * first. Then the step is fetched, and openStep starts the lesson in the store and opens either
 * the end page or the place of the question. The order matters, since a step fetched before the
 * reset would belong to the old path.
 */
import { concatMap, defer, filter, type Observable, of, tap } from 'rxjs';
import { updateActiveLesson } from '@/core/learner-api/progress/actions';
import {
  type AdaptiveStep,
  fetchAdaptiveStep,
  resetAdaptivePath,
} from '@/core/learner-api/progress/adaptiveRequests';
import { retryLesson, startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { findNextJump } from '@/core/model/lesson/progression';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { AppAction, Thunk } from '@/core/store/types';
import { goToLesson } from './lessonNavigation';
import { goToLessonActivity, goToLessonEndPage } from './routeActions';

/** What the service says at the end of the path counts, whatever the device has worked out. */
export const saveAdaptiveOutcome = (record: LessonActive, isSucceeded: boolean): AppAction =>
  updateActiveLesson({
    ...record,
    stats: { ...record.stats, success: isSucceeded, progressInPercent: 100 },
  });

const openStep =
  (lessonId: Id, { learning_path_status: status, lms_resource_id: questionId }: AdaptiveStep): Thunk =>
  (dispatch, getState) => {
    // Read anew: a restart has changed the record.
    dispatch(startLesson(getState().userProfile, getLessonFromId(getState(), lessonId)));
    // Read a second time, because startLesson may have put a record into the store that the first
    // reading did not hold.
    const lesson = getLessonFromId(getState(), lessonId);
    if (status === 'Succeeded' || status === 'Failed') {
      if (lesson?.lessonActive) dispatch(saveAdaptiveOutcome(lesson.lessonActive, status === 'Succeeded'));
      dispatch(goToLessonEndPage({ lessonId }));
      return;
    }
    // An empty step leaves questionId undefined. Where the jump names no quizz, the lesson itself
    // opens.
    const { chapterIdx, questionIdx, quizzName } = findNextJump({ lesson, questionId });
    dispatch(
      quizzName
        ? goToLessonActivity({
            lessonId,
            chapterIndex: chapterIdx,
            contentIndex: questionIdx,
            contentType: quizzName,
          })
        : goToLesson({ lessonId }),
    );
  };

/**
 * Opens an adaptive lesson where the service says that the learner stands. A finished one begins anew. Whoever has gone
 * on before the service answers stays where they are.
 */
export const openAdaptiveLesson =
  (lesson: DecoratedLesson, isAwaited = () => true): Thunk<Observable<unknown>> =>
  (dispatch) => {
    const { _id: lessonId, lessonActive } = lesson;
    // defer holds the reset back until somebody subscribes. The retry waits for the reset's
    // answer, so a failed reset leaves the local record alone.
    const beginAnew = defer(() =>
      dispatch(resetAdaptivePath(lessonId)).pipe(
        tap(() => {
          if (lessonActive) dispatch(retryLesson(lesson, lessonActive));
        }),
      ),
    );
    // of(null) emits once, which concatMap needs to go on to the fetch.
    const beginning: Observable<unknown> = isAchieved(lesson, lessonActive) ? beginAnew : of(null);
    // isAwaited is asked after the step has come, so for a learner who has left openStep does not
    // run and no outcome is saved.
    return beginning.pipe(
      concatMap(() => dispatch(fetchAdaptiveStep(lessonId))),
      filter(() => isAwaited()),
      tap(({ body }) => dispatch(openStep(lessonId, body ?? {}))),
    );
  };
