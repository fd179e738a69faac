import { is, Map } from 'immutable';
import { catchError, concat, defer, EMPTY, type Observable } from 'rxjs';
import { bringLessonChapters } from '@/core/learner-api/lessons/access';
import { listOf } from '@/core/model/collections';
import { getLessonProgression, hasStartedLesson } from '@/core/model/lesson/progression';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isFinished } from '@/core/model/progress/achievement';
import { SAVE_PROGRESS } from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';

// How far somebody is in a lesson follows from its chapters, which the next start doesn't have.

/** More than anybody goes on with at a time. */
const MOST_BROUGHT = 10;

const listBegun = (state: AppState): readonly DecoratedLesson[] =>
  listOf(getAllAvailableLessons(state)).filter(
    ({ lessonActive }) => hasStartedLesson(lessonActive) && !isFinished(lessonActive),
  );

const getProgress = (lesson: DecoratedLesson): number => getLessonProgression(lesson, lesson.lessonActive);

/** Notes how far the learner is in what they have begun. */
export const keepProgress = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const progressByCid = Map(
    listBegun(state).map((lesson) => [lesson.lessonActive?.clientId ?? '', getProgress(lesson)] as const),
  );
  if (!is(progressByCid, state.lessonsActive.progressByCid)) dispatch({ type: SAVE_PROGRESS, progressByCid });
};

/** Lessons that were begun on another device: nothing is known here of how far. */
export const learnProgress = (): Thunk<Observable<unknown>> => (dispatch, getState) => {
  const unknown = listBegun(getState()).filter((lesson) => !lesson.chapters?.length && !getProgress(lesson));
  return concat(
    ...unknown
      .slice(0, MOST_BROUGHT)
      .map(({ _id }) => dispatch(bringLessonChapters(_id)).pipe(catchError(() => EMPTY))),
    defer(() => {
      dispatch(keepProgress());
      return EMPTY;
    }),
  );
};
