/*
 * Builds the requests around lesson sessions: loading them, creating them, and registering,
 * unregistering or signing users. Nearly all pair a URL builder with an action type, and some hand
 * ids along so that the action tells what the answer belongs to. The refreshing variants put a
 * throttle in front of a fetch. The live refresh loads the short list, compares it with the
 * sessions in the store and falls back to the whole list when a running one is missing. The
 * throttles and `askedAbout` live at module level, so callers share them.
 */
import { EMPTY, type Observable, switchMap } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import type { LessonSession } from '@/core/model/records/tracks';
import {
  FETCH_LESSON_SESSIONS_FOR_LESSON,
  FETCH_LIVE_LESSON_SESSIONS,
  REGISTER_LESSON_SESSION_USER,
  REGISTER_USER_TO_SESSION,
  SIGN_LESSON_SESSION_USER,
  SIGN_SESSION_FOR_USER,
  UNREGISTER_USER_FROM_SESSION,
} from '@/core/store/actions/generalActionTypes';
import {
  CREATE_LESSON_SESSION,
  FETCH_LESSON_SESSION,
  FETCH_LESSON_SESSIONS,
  UNREGISTER_USER_TO_SESSION,
  UPDATE_LESSON_SESSION,
} from '@/core/store/actions/memberActionTypes';
import { withLateSlices } from '@/core/store/persistence/lateSlices';
import { FSARefreshCreator, MaxRefresh } from '@/core/store/request/refreshThrottles';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post, put } from '@/core/store/request/urlBuilder';
import type { AppAction, Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';

type Sessions = readonly LessonSession[];

/** All, with everybody who takes part: megabytes where there are hundreds. */
export const fetchLessonSessions = (): RequestThunk<Sessions> =>
  requestAction(
    get(({ segment }) => [segment, 'lesson-sessions', 'all'], { isLong: true, turn: 'last' }),
    FETCH_LESSON_SESSIONS,
  );

/**
 * Created once for the module: a throttle made inside the thunk would know nothing of the other
 * callers.
 */
const shareLessonSessions = FSARefreshCreator({ timeInSeconds: 0 });

/** Home asks for them in the moment in which the refresh of everything does. */
export const refreshLessonSessions = (): Thunk<Observable<unknown>> => (dispatch) =>
  dispatch(
    shareLessonSessions({
      // The fetch is dispatched inside the callbacks, so this line sends nothing until the
      // throttle and `withLateSlices` call them.
      func: () => withLateSlices(() => dispatch(fetchLessonSessions())),
      actionType: FETCH_LESSON_SESSIONS,
    }),
  );

/**
 * Has an action type of its own, so that a reducer can tell this partial list from the whole one.
 */
export const fetchLessonLiveSessions = (): RequestThunk<Sessions> =>
  requestAction(
    get(({ segment }) => [segment, 'lesson-sessions']),
    FETCH_LIVE_LESSON_SESSIONS,
  );

/**
 * Comparisons with `NaN` are false, and that decides about missing dates: without a `startDate` a
 * session isn't running, while without an `endDate` the negation makes it open-ended. With a start
 * on 2020-01-01 it runs today; add an end on 2020-01-02 and it doesn't.
 */
const isRunning = ({ hasLive, status, startDate = '', endDate }: LessonSession): boolean =>
  hasLive === true &&
  status === 'online' &&
  Date.parse(startDate) < Date.now() &&
  !(Date.parse(endDate ?? '') < Date.now());

/** About which the whole list was asked: if it names them still, the service has its reasons. */
const askedAbout = new WeakSet<LessonSession>();

/** The live ones alone. One that runs here and isn't among them was ended or called off: only the whole list says how. */
export const refreshLessonLiveSessions = (): Thunk<Observable<unknown>> => (dispatch, getState) =>
  dispatch(fetchLessonLiveSessions()).pipe(
    switchMap(({ body }) => {
      const live = new Set(body.map(({ _id }) => _id));
      // The store is read after the answer has come, not when the thunk starts. If it holds
      // running sessions A and B and the answer names only B, A is left over here.
      const ended = [...getState().lessonSession.lessonSessions.values()].filter(
        (session) => isRunning(session) && !live.has(session._id) && !askedAbout.has(session),
      );
      // Marks the objects, not their ids: the same object won't cause another load of the whole
      // list, but a new object with the same `_id` can. Being weak, the set doesn't keep sessions
      // alive that the store has dropped.
      for (const session of ended) askedAbout.add(session);
      // `EMPTY` completes without a value, so a caller that uses `lastValueFrom` has to give a
      // default or the promise rejects.
      return ended.length ? dispatch(refreshLessonSessions()) : EMPTY;
    }),
  );

const throttleLessonSessions = MaxRefresh(30);

/**
 * The `lessonId` accompanies the action because an empty list couldn't say which lesson it is
 * about.
 */
export const fetchLessonSessionsForLesson = (lessonId: Id): RequestThunk<Sessions> =>
  requestAction(
    get(({ segment }) => [segment, 'lesson-sessions', lessonId], { isActing: true }),
    FETCH_LESSON_SESSIONS_FOR_LESSON,
    { lessonId },
  );

/**
 * One throttle serves all lessons, so the `lessonId` is handed to it beside the callback.
 */
export const refreshLessonSessionsForLesson =
  (lessonId: Id): Thunk<Observable<HttpResponse<Sessions>>> =>
  (dispatch) =>
    throttleLessonSessions(() => dispatch(fetchLessonSessionsForLesson(lessonId)), { lessonId });

export const fetchLessonSessionByCode = (code: string): RequestThunk<LessonSession> =>
  requestAction(
    get(({ segment }) => [segment, 'lesson-sessions', 'code', code]),
    FETCH_LESSON_SESSION,
  );

export const createLessonSession = (session: Partial<LessonSession>): RequestThunk<LessonSession> =>
  requestAction(
    post(() => ['user', 'lesson-sessions'], { body: session, isActing: true }),
    CREATE_LESSON_SESSION,
  );

export const registerLessonSessionUser = ({
  lessonSessionId,
  forceRegister,
}: {
  readonly lessonSessionId: Id;
  /**
   * Both `false` and a missing value become `undefined`, so the query holds either `true` or
   * nothing of substance.
   */
  readonly forceRegister?: boolean;
}): RequestThunk<LessonSession> =>
  requestAction(
    post(() => ['user', 'lesson-sessions', lessonSessionId, 'register'], {
      query: { forceRegister: forceRegister || undefined },
      isActing: true,
    }),
    REGISTER_LESSON_SESSION_USER,
  );

/**
 * The path names no user, and the action type is `UNREGISTER_USER_TO_SESSION`;
 * `unregisterUserFromSession` below names one and uses `UNREGISTER_USER_FROM_SESSION`. The two are
 * easily mixed up.
 */
export const unregisterLessonSessionUser = (lessonSessionId: Id): RequestThunk<LessonSession> =>
  requestAction(
    post(() => ['user', 'lesson-sessions', lessonSessionId, 'unregister'], { isActing: true }),
    UNREGISTER_USER_TO_SESSION,
  );

export const signLessonSessionAsPresenter = ({
  lessonSessionId,
  signatureBase64,
}: {
  readonly lessonSessionId: Id;
  readonly signatureBase64: string;
}): RequestThunk<LessonSession> =>
  requestAction(
    post(() => ['user', 'lesson-sessions', lessonSessionId, 'sign'], {
      body: { signatureBase64 },
      isActing: true,
    }),
    SIGN_LESSON_SESSION_USER,
  );

/**
 * Both ids go into the path and into the action's data, as the returned session alone doesn't say
 * which user the request was about.
 */
interface SessionUser {
  readonly userId: Id;
  readonly sessionId: Id;
}

export const registerUserToSession = ({ userId, sessionId }: SessionUser): RequestThunk<LessonSession> =>
  requestAction(
    put(({ segment }) => [segment, 'lesson-sessions', sessionId, 'user', userId, 'register']),
    REGISTER_USER_TO_SESSION,
    { userId, sessionId },
  );

export const unregisterUserFromSession = ({ userId, sessionId }: SessionUser): RequestThunk<LessonSession> =>
  requestAction(
    put(({ segment }) => [segment, 'lesson-sessions', sessionId, 'user', userId, 'unregister']),
    UNREGISTER_USER_FROM_SESSION,
    { userId, sessionId },
  );

/**
 * The signature travels in the body only; the data handed to the action is limited to the two ids.
 */
export const signSessionForUser = ({
  userId,
  sessionId,
  signatureBase64,
}: SessionUser & { readonly signatureBase64: string }): RequestThunk<LessonSession> =>
  requestAction(
    put(({ segment }) => [segment, 'lesson-sessions', sessionId, 'user', userId, 'sign'], {
      body: { signatureBase64 },
    }),
    SIGN_SESSION_FOR_USER,
    { userId, sessionId },
  );

/**
 * Passes no action type, unlike the other requests here: the people are meant for whoever
 * subscribes to the result.
 */
export const fetchLessonSessionPossibleUsers = ({ sessionId }: { readonly sessionId: Id }) =>
  plainRequestAction<readonly Person[]>(
    get(({ segment }) => [segment, 'lesson-sessions', sessionId, 'possible-users']),
  );

/** Takes over what the event server tells of a live session. */
export const updateLiveSession = (session: LessonSession): AppAction => ({
  type: UPDATE_LESSON_SESSION,
  payload: session,
});
