import {
  catchError,
  concat,
  defer,
  EMPTY,
  from,
  ignoreElements,
  map,
  merge,
  type Observable,
  of,
  throwError,
} from 'rxjs';
import { hasStartedLesson } from '@/core/model/lesson/progression';
import { lessonFromSession } from '@/core/model/lesson/sources';
import { isFinished } from '@/core/model/progress/achievement';
import { selectAllSessionActiveLessons } from '@/core/model/progress/ownRecords';
import type { Id } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';
import { getPresenterScreenStatus } from '@/core/model/session/live';
import { isCurrentUserPresenterOnSession, isLedSessionOver, isLiveOver } from '@/core/model/session/rules';
import { selectLiveSession } from '@/core/model/session/sessions';
import { FSARefreshCreator } from '@/core/store/request/refreshThrottles';
import { isLost } from '@/core/store/request/retryLost';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';
import { bringLessonChapters } from '../lessons/access';
import { fetchLessonSessionsForLesson } from '../sessions/requests';
import { fetchSessionsLessonsActive } from './requests';

// The page of a live session finishes the record of whoever is there at its end. Those who left earlier get their result
// here.

const findOpenRecord = (state: AppState, sessionId: Id) => {
  const session = selectLiveSession(state, sessionId);
  const record = selectAllSessionActiveLessons(state).get(sessionId);
  // Whoever only had a look beforehand took no part.
  if (!session || !record || isFinished(record) || !hasStartedLesson(record)) return undefined;
  if (!isLedSessionOver(session) || isCurrentUserPresenterOnSession(session, state.userProfile._id))
    return undefined;
  const lesson = lessonFromSession(state, session);
  return lesson && !lesson.useExternalResults ? { session, lesson, record } : undefined;
};

const finish =
  (sessionId: Id): Thunk<Observable<unknown>> =>
  (dispatch, getState) =>
    from(import('./lessonLifeCycle')).pipe(
      map(({ finishLesson }) => {
        const open = findOpenRecord(getState(), sessionId);
        if (open && isLiveOver({ liveSession: open.session, lesson: open.lesson }))
          dispatch(finishLesson({ lesson: open.lesson, lessonActive: open.record }));
      }),
    );

/** A session that still runs over its time, or that the service refuses to show, is asked about again after a while. */
const askNowAndThen = FSARefreshCreator({ timeInSeconds: 600 });

/** What the device holds may be old: a class may have gone on today, or the learner on another device. */
const finishWhenOver =
  ({ _id, _lessonId }: LessonSession): Thunk<Observable<unknown>> =>
  (dispatch) =>
    concat(
      dispatch(fetchLessonSessionsForLesson(_lessonId)).pipe(ignoreElements()),
      dispatch(fetchSessionsLessonsActive()).pipe(ignoreElements()),
      dispatch(bringLessonChapters(_lessonId)).pipe(ignoreElements()),
      defer(() => dispatch(finish(_id))),
    ).pipe(
      catchError((failure: RequestFailure) => (isLost(failure) ? throwError(() => failure) : of(undefined))),
    );

/** Finishes the user's attempts in live sessions that have ended without them. What is lost is tried again at the next call. */
export const finishLiveRecords = (): Thunk<Observable<unknown>> => (dispatch, getState) => {
  const finishes = [...selectAllSessionActiveLessons(getState()).keys()].flatMap((sessionId) => {
    const { session } = findOpenRecord(getState(), sessionId) ?? {};
    if (!session) return [];
    const func = () => dispatch(finishWhenOver(session));
    const cacheKey = `${sessionId} ${getPresenterScreenStatus(session)}`;
    return dispatch(askNowAndThen({ func, cacheKey })).pipe(catchError(() => EMPTY));
  });
  return merge(...finishes);
};
