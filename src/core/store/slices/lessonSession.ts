/*
 * Keeps lesson sessions by id, and apart from them the ones that arrived through the user's own
 * actions. Three sets of action types are asked first, for own sessions, starts and failures; what
 * they don't take goes to the switch. Stored sessions come back in up to two steps: REHYDRATE puts
 * back a first state, and RESTORE_LATE later lays the stored sessions under what has arrived
 * since. Old sessions are dropped in both steps.
 */
import { Map } from 'immutable';
import type { LessonSession } from '@/core/model/records/tracks';
import {
  FETCH_LESSON_SESSIONS_FOR_LESSON,
  FETCH_LIVE_LESSON_SESSIONS,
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
import { RESTORE_LATE } from '@/core/store/persistence/lateSlices';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { LessonSessionState } from '@/core/store/state/activity';
import type { AppAction } from '@/core/store/types';
import { keepSame, mergeSame } from '@/helpers/keepSame';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { keyById, replaceRecords } from './sliceHelpers';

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

/**
 * Built from the starts, so a request added there has its failure handled too.
 * UNREGISTER_USER_TO_SESSION is added by hand, as it is not among the starts.
 */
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

/**
 * The same object goes into both maps and replaces what was there under its id, without merging.
 * registeredSessions may still be undefined and then begins as an empty Map.
 */
const storeOwnSession = (state: LessonSessionState, session: LessonSession): LessonSessionState => ({
  ...state,
  lessonSessions: state.lessonSessions.set(session._id, session),
  registeredSessions: (state.registeredSessions ?? Map()).set(session._id, session),
});

/**
 * Tells whether a date lies before now, less the given days and months. A missing or unreadable
 * date is never before.
 */
const isBefore = (date: string | undefined, { days = 0, months = 0 }): boolean => {
  const limit = new Date();
  // Month and day are set in one call, and a day below 1 runs back into the month before: on 5
  // March, 7 days less gives day -2, which is 26 February in a year of 28 days.
  limit.setMonth(limit.getMonth() - months, limit.getDate() - days);
  return Boolean(date) && Date.parse(date ?? '') < limit.getTime();
};

/** A device does not remember for ever what was long ago. The start of the app does without the date library. */
const isOld = ({ endDate, startDate, creationDate }: LessonSession): boolean => {
  // The end decides whether a session is still to come, or the start if there is no end. One
  // created four months ago that starts tomorrow is therefore kept, although its creation date
  // alone would make it old.
  const last = endDate ?? startDate;
  const isStillToCome = Boolean(last) && !isBefore(last, {});
  return (
    !isStillToCome &&
    (isBefore(endDate, { days: 7 }) ||
      isBefore(startDate, { days: 21 }) ||
      isBefore(creationDate, { months: 3 }))
  );
};

const restore = (state: LessonSessionState, action: AppAction): LessonSessionState => {
  const restored = restoreSlice('lessonSession', initialState, action);
  if (!restored) return state;
  // When there is a brief, it gets this very Map, so that a later comparison by identity can tell
  // which sessions were not touched since.
  const lessonSessions = restored.lessonSessions.filterNot(isOld);
  return {
    ...restored,
    lessonSessions,
    brief: restored.brief && lessonSessions,
    registeredSessions: restored.registeredSessions && Map(restored.registeredSessions),
  };
};

export const lessonSession = (state = initialState, action: AppAction): LessonSessionState => {
  // An answer without an _id can't be filed and leaves the state as it was.
  if (OWN_SESSION.has(action.type))
    return action.payload?._id ? storeOwnSession(state, action.payload) : state;
  if (STARTS.has(action.type)) return { ...state, status: 'loading' };
  if (FAILURES.has(action.type)) return { ...state, status: 'loading-error' };

  switch (action.type) {
    case resolve(FETCH_LESSON_SESSIONS):
      return {
        ...state,
        lessonSessions: keepSame(state.lessonSessions, keyById(action.payload)),
        brief: undefined,
        status: 'loading-success',
      };
    // Adds to the stored sessions rather than replacing them. If the merge gives back the same
    // Map, so does the reducer its state.
    case resolve(FETCH_LIVE_LESSON_SESSIONS): {
      const lessonSessions = mergeSame(state.lessonSessions, keyById(action.payload));
      return lessonSessions === state.lessonSessions ? state : { ...state, lessonSessions };
    }
    case resolve(FETCH_LESSON_SESSIONS_FOR_LESSON):
      return {
        ...state,
        // All of this lesson: one that it doesn't name is gone.
        lessonSessions: replaceRecords(
          state.lessonSessions.filter(({ _lessonId }) => _lessonId !== action.originalData.lessonId),
          action.payload,
        ),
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
      // Content of any other subType is not for this slice.
      return action.subType === 'lessonSession' && action.payload
        ? { ...state, lessonSessions: state.lessonSessions.set(action.payload._id, action.payload) }
        : state;
    case REHYDRATE:
      return restore(state, action);
    case RESTORE_LATE: {
      const restored = restore(state, action);
      // The same object back means that there was nothing to restore.
      if (restored === state) return state;
      const { lessonSessions, registeredSessions = Map(), hasFetchByLessonId } = restored;
      const { brief } = state;
      // Of the current sessions, those identical to their entry in the brief are left out, so the
      // stored version wins for them. A session replaced or added since is another object and wins
      // over the stored one. Without a brief, all current sessions win. For registered sessions
      // and fetched lessons the current entries win as well.
      return {
        ...restored,
        lessonSessions: lessonSessions
          // The service has named all of these lessons meanwhile.
          .filterNot(({ _lessonId }) => state.hasFetchByLessonId.has(_lessonId))
          .merge(state.lessonSessions.filter((session, id) => session !== brief?.get(id))),
        registeredSessions: registeredSessions.merge(state.registeredSessions ?? {}),
        hasFetchByLessonId: hasFetchByLessonId.merge(state.hasFetchByLessonId),
      };
    }
    default:
      return state;
  }
};
