import { concatMap, EMPTY, from, map, type Observable, of, tap } from 'rxjs';
import { lessonDisplayed } from '@/core/context/appContextActions';
import { listOf } from '@/core/model/collections';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import { REMOVE_LESSONS_ACCESS } from '@/core/store/actions/generalActionTypes';
import type { Thunk } from '@/core/store/types';
import {
  fetchAllPrivateLessonsSinceLastUpdate,
  fetchLesson,
  fetchLessonChapters,
  fetchLessonsAccess,
} from './requests';

/**
 * Takes away the lessons that the learner may no longer open, and brings those that they may open again. An empty answer
 * takes nothing.
 */
export const fetchLessonsAccessAndHandleOffline =
  (): Thunk<Observable<readonly Id[]>> => (dispatch, getState) => {
    const withdrawnBefore = new Set(getState().lessonsPrivate.withdrawnIds);
    return dispatch(fetchLessonsAccess()).pipe(
      map(({ body }) => body ?? []),
      tap((accessible) => {
        if (!accessible.length) return;
        const open = new Set(accessible);
        const withdrawn = [...getState().lessonsPrivate.lessonsPrivate.keys()].filter((id) => !open.has(id));
        if (withdrawn.length) dispatch({ type: REMOVE_LESSONS_ACCESS, payload: withdrawn });
      }),
      concatMap((accessible) =>
        accessible.some((id) => withdrawnBefore.has(id))
          ? dispatch(fetchAllPrivateLessonsSinceLastUpdate()).pipe(map(() => accessible))
          : of(accessible),
      ),
    );
  };

/** The lesson of the store, or the service's when the store has none. */
export const getLessonOrFetch =
  (lessonId: Id): Thunk<Observable<Lesson | undefined>> =>
  (dispatch, getState) => {
    const known = getLessonFromId(getState(), lessonId);
    return known
      ? of(known)
      : dispatch(fetchLesson(lessonId)).pipe(map(() => getLessonFromId(getState(), lessonId)));
  };

/** Brings the chapters of a lesson into the store: the device's, which need no line, or else the service's. */
export const bringLessonChapters =
  (lessonId: Id): Thunk<Observable<unknown>> =>
  (dispatch, getState) =>
    from(dispatch(lessonDisplayed(lessonId))).pipe(
      concatMap(() =>
        listOf(getState().lessonsChapters.chapters.get(lessonId)).length
          ? EMPTY
          : dispatch(fetchLessonChapters(lessonId)),
      ),
    );
