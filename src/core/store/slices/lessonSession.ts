import { Map } from 'immutable';
import type { LessonSession } from '@/core/model/records/tracks';
import {
  CHANGE_OWNER_MEMBER_ID,
  FETCH_LESSON_SESSIONS_FOR_LESSON,
  LOGOUT,
  REGISTER_LESSON_SESSION_USER,
  REGISTER_USER_TO_SESSION,
  SIGN_LESSON_SESSION_USER,
  SIGN_SESSION_FOR_USER,
  STORE_CONTENT,
  UNREGISTER_LESSON_SESSION_USER,
  UNREGISTER_USER_FROM_SESSION,
} from '@/core/store/actions/generalActionTypes';
import {
  CREATE_LESSON_SESSION,
  FETCH_LESSON_SESSION,
  FETCH_LESSON_SESSIONS,
  UNREGISTER_USER_TO_SESSION,
  UPDATE_LESSON_SESSION,
} from '@/core/store/actions/memberActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { LessonSessionState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { keepNewer, keyById, replaceRecords } from './sliceHelpers';

const initialState: LessonSessionState = {
  lessonSessions: Map(),
  hasFetchByLessonId: Map(),
  status: null,
  since: null,
};

const STARTS: ReadonlySet<string> = new Set([
  CREATE_LESSON_SESSION,
  FETCH_LESSON_SESSIONS,
  FETCH_LESSON_SESSION,
  FETCH_LESSON_SESSIONS_FOR_LESSON,
  REGISTER_LESSON_SESSION_USER,
  UNREGISTER_LESSON_SESSION_USER,
]);

const FAILURES: ReadonlySet<string> = new Set([...STARTS, UNREGISTER_USER_TO_SESSION].map(reject));

/** Answers that bring a session of the user's own. */
const OWN_SESSION: ReadonlySet<string> = new Set([
  UPDATE_LESSON_SESSION,
  ...[
    SIGN_SESSION_FOR_USER,
    REGISTER_USER_TO_SESSION,
    CREATE_LESSON_SESSION,
    UNREGISTER_USER_FROM_SESSION,
    SIGN_LESSON_SESSION_USER,
    REGISTER_LESSON_SESSION_USER,
    UNREGISTER_USER_TO_SESSION,
    UNREGISTER_LESSON_SESSION_USER,
  ].map(resolve),
]);

const storeOwnSession = (state: LessonSessionState, session: LessonSession): LessonSessionState => ({
  ...state,
  lessonSessions: state.lessonSessions.set(session._id, session),
  registeredSessions: (state.registeredSessions ?? Map()).set(session._id, session),
});

/** The list replaces what it was asked to replace; a session that was joined or went on meanwhile is newer than it. */
const receiveAll = (
  { sessionsAtRequest, ...state }: LessonSessionState,
  fetched: readonly LessonSession[] | undefined,
): LessonSessionState => {
  const listed = keyById(fetched);
  return {
    ...state,
    lessonSessions: listed.merge(keepNewer(state.lessonSessions, sessionsAtRequest, listed)),
    status: 'loading-success',
  };
};

const getStepTime = (session: LessonSession | undefined): number =>
  Date.parse(session?.statusData?.updateTime ?? '') || 0;

/** Whoever has gone on to the next step while the answer was under way is not taken back. */
const receiveSome = (
  stored: LessonSessionState['lessonSessions'],
  fetched: readonly LessonSession[] | undefined,
): LessonSessionState['lessonSessions'] =>
  replaceRecords(
    stored,
    fetched?.filter((session) => getStepTime(session) >= getStepTime(stored.get(session._id))),
  );

const isBefore = (date: string | undefined, { days = 0, months = 0 }): boolean => {
  const limit = new Date();
  limit.setMonth(limit.getMonth() - months, limit.getDate() - days);
  return Boolean(date) && Date.parse(date ?? '') < limit.getTime();
};

/** A device does not remember for ever what was long ago. The start of the app does without the date library. */
const isOld = ({ endDate, startDate, creationDate }: LessonSession): boolean =>
  isBefore(endDate, { days: 7 }) ||
  isBefore(startDate, { days: 21 }) ||
  isBefore(creationDate, { months: 3 });

const restore = (state: LessonSessionState, action: AppAction): LessonSessionState => {
  const restored = restoreSlice('lessonSession', initialState, action);
  if (!restored) return state;
  return {
    ...restored,
    lessonSessions: restored.lessonSessions.filterNot(isOld),
    registeredSessions: restored.registeredSessions && Map(restored.registeredSessions),
    sessionsAtRequest: undefined,
  };
};

export const lessonSession = (state = initialState, action: AppAction): LessonSessionState => {
  if (OWN_SESSION.has(action.type))
    return action.payload?._id ? storeOwnSession(state, action.payload) : state;
  if (action.type === FETCH_LESSON_SESSIONS)
    return { ...state, status: 'loading', sessionsAtRequest: state.lessonSessions };
  if (STARTS.has(action.type)) return { ...state, status: 'loading' };
  if (FAILURES.has(action.type)) return { ...state, status: 'loading-error' };

  switch (action.type) {
    case resolve(FETCH_LESSON_SESSIONS):
      return receiveAll(state, action.payload);
    case resolve(FETCH_LESSON_SESSIONS_FOR_LESSON):
      return {
        ...state,
        lessonSessions: receiveSome(state.lessonSessions, action.payload),
        hasFetchByLessonId: state.hasFetchByLessonId.set(action.originalData.lessonId, true),
        status: 'loading-success',
      };
    case resolve(FETCH_LESSON_SESSION):
      return {
        ...state,
        lessonSessions: state.lessonSessions.set(action.payload._id, action.payload),
        status: 'loading-success',
      };
    case STORE_CONTENT:
      return action.subType === 'lessonSession' && action.payload
        ? { ...state, lessonSessions: state.lessonSessions.set(action.payload._id, action.payload) }
        : state;
    case REHYDRATE:
      return restore(state, action);
    case LOGOUT:
    case CHANGE_OWNER_MEMBER_ID:
      return initialState;
    default:
      return state;
  }
};
