import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { isQuestionAnswered } from '@/core/model/answers/questionAnswers';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isFinished } from '@/core/model/progress/achievement';
import { selectAllActiveLessons, selectAllSessionActiveLessons } from '@/core/model/progress/ownRecords';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import { getPointsAtEnd } from '@/core/model/progress/scoring';
import { addPointsForAdaptiveLessonSuccess, addPointsForLessonSuccess } from '@/core/model/quiz/pointActions';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import { removePriorityFromFilesWithId } from '@/core/offline/evictions';
import {
  ARCHIVE_ACTIVE_LESSON,
  DELETE_TOTAL_TIME_SPENT,
  RESET_ACTIVE_LESSON,
  SAVE_TOTAL_TIME_SPENT,
} from '@/core/store/actions/generalActionTypes';
import type { Thunk } from '@/core/store/types';
import { createActiveLesson, finishActiveLesson, updateActiveLesson } from './actions';
import * as factory from './factory';

/** Makes the first record of an attempt, unless there is one already: the lesson may have been read before it came. */
export const startLesson =
  (user: { readonly _id?: Id }, lesson: DecoratedLesson | undefined, lessonSessionId?: Id): Thunk =>
  (dispatch, getState) => {
    if (!lesson) return;
    const { lessonActive, lessonAchieved } = lesson;
    const hasRecord = lessonSessionId
      ? lessonActive?._lessonSessionId === lessonSessionId ||
        selectAllSessionActiveLessons(getState()).has(lessonSessionId)
      : Boolean(lessonActive || lessonAchieved || selectAllActiveLessons(getState()).has(lesson._id));
    if (!hasRecord)
      dispatch(createActiveLesson(factory.createActiveLesson({ user, lesson, lessonSessionId })));
  };

/**
 * An attempt may begin before the lesson's chapters are here: its random quizzes then draw when they come. So does one that
 * its author filled with other questions meanwhile: it would ask none.
 */
export const drawMissingQuestions =
  (lesson: Lesson, lessonActive: LessonActive | null | undefined): Thunk =>
  (dispatch, getState) => {
    const current = dispatch(getCurrentLessonActive(lessonActive));
    if (!current || isFinished(current) || isPreviewEnvironment(getState())) return;
    const { answers = [], entryQuizzAnswers = [], drawQuestions } = current;
    if (!drawQuestions?.length && [...answers, ...entryQuizzAnswers].some(isQuestionAnswered)) return;
    const drawn = factory.drawLessonQuestions(lesson, drawQuestions);
    if (drawn.length)
      dispatch(updateActiveLesson({ ...current, drawQuestions: [...(drawQuestions ?? []), ...drawn] }));
  };

/** Marks an attempt as finished, and gives the points for it at once. The service works out the real score. */
export const finishLesson =
  ({
    lessonActive: given,
    lesson,
  }: {
    readonly lessonActive: LessonActive;
    readonly lesson: Lesson;
  }): Thunk =>
  (dispatch) => {
    const lessonActive = dispatch(getCurrentLessonActive(given));
    if (lesson.useExternalResults || !lessonActive || lessonActive.achieved === 100) return;
    const finished = { ...lessonActive, achieved: 100 };
    dispatch(
      lesson.playMode === 'adaptive'
        ? addPointsForAdaptiveLessonSuccess(lesson.bonusPoints)
        : addPointsForLessonSuccess(getPointsAtEnd(lesson, finished)),
    );
    dispatch(finishActiveLesson(finished, lesson));
  };

/** Sets the present attempt aside and starts the next one. */
export const retryLesson =
  (lesson: Lesson, lessonActive: LessonActive, lessonSessionId?: Id): Thunk =>
  (dispatch) => {
    const timestamp = Date.now();
    dispatch({ type: ARCHIVE_ACTIVE_LESSON, activeLesson: lessonActive, timestamp });
    dispatch({
      type: RESET_ACTIVE_LESSON,
      activeLesson: factory.resetActiveLesson(lesson, lessonActive, lessonSessionId),
      oldActiveLesson: lessonActive,
      timestamp,
    });
  };

export const saveTimeSpent =
  ({ cid, timeSpent }: { readonly cid: string; readonly timeSpent: number }): Thunk =>
  (dispatch) => {
    dispatch({ type: SAVE_TOTAL_TIME_SPENT, payload: { cid, timeSpent } });
  };

export const deleteTimeSpent =
  (cid: string): Thunk =>
  (dispatch) => {
    dispatch({ type: DELETE_TOTAL_TIME_SPENT, payload: { cid } });
  };

/** Finishes a lesson whose record may come with it. Its media no longer come before all others. */
export const finishLessonAndUpdateOfflineFiles =
  ({
    lesson,
    lessonActive = lesson.lessonActive,
  }: {
    lesson: DecoratedLesson;
    lessonActive?: LessonActive | null;
  }): Thunk =>
  (dispatch) => {
    if (lessonActive) dispatch(finishLesson({ lessonActive, lesson }));
    dispatch(removePriorityFromFilesWithId(lesson._id));
  };
