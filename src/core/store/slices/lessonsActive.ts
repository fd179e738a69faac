import { Map } from 'immutable';
import { chooseAttempt, uniteAttempts } from '@/core/model/progress/uniteAttempts';
import type { LessonActive } from '@/core/model/records/progress';
import {
  ARCHIVE_ACTIVE_LESSON,
  CREATE_ACTIVE_LESSON,
  DELETE_TOTAL_TIME_SPENT,
  FETCH_ACTIVE_LESSON,
  FETCH_ACTIVE_LESSONS,
  FETCH_ACTIVE_LESSONS_HISTORY,
  FETCH_EXTERNAL_TRACKING_UPDATE,
  FETCH_EXTERNAL_TRACKING_UPDATE_FOR_ONE_CONTENT,
  FETCH_LAST_ACTIVE_LESSONS_OF_USER_ON_LESSON,
  FETCH_SESSIONS_ACTIVE_LESSONS,
  FINISH_ACTIVE_LESSON,
  RESET_ACTIVE_LESSON,
  SAVE_PROGRESS,
  SAVE_TOTAL_TIME_SPENT,
  SEND_ARCHIVE_LESSON,
  SEND_UPDATE_ACTIVE_LESSON,
  UPDATE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { RESTORE_PENDING } from '@/core/store/persistence/restorePending';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { LessonsActiveState } from '@/core/store/state/progress';
import type { AppAction } from '@/core/store/types';
import { mergeDeep } from '@/helpers/mergeDeep';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { latestDate } from './sinceCursor';

export const initialState: LessonsActiveState = {
  lessonsActive: Map(),
  lessonsActiveSessions: Map(),
  lessonsActiveTemp: Map(),
  lessonsActiveTempSessions: Map(),
  lessonsActiveArchiveTemp: Map(),
  lessonsActiveHistory: Map(),
  lastLessonsActiveByLearnerAndLesson: Map(),
  status: null,
  hasFetchRecords: false,
  statusSessions: null,
  since: null,
  sinceSessions: null,
  timeSpentByCid: Map(),
  progressByCid: Map(),
};

interface Place {
  readonly key: string;
  readonly pending: 'lessonsActiveTemp' | 'lessonsActiveTempSessions';
  readonly confirmed: 'lessonsActive' | 'lessonsActiveSessions';
}

/** A record of a session lies under the session's id, any other one under its lesson's. */
const placeOf = ({ _lessonId, _lessonSessionId }: LessonActive): Place =>
  _lessonSessionId
    ? { key: _lessonSessionId, pending: 'lessonsActiveTempSessions', confirmed: 'lessonsActiveSessions' }
    : { key: _lessonId, pending: 'lessonsActiveTemp', confirmed: 'lessonsActive' };

/**
 * Marks the time of a local change. The mark decides whether the service's answer is out of date, so it only grows,
 * also when the device's clock is set back.
 */
const stamp = (
  record: LessonActive,
  timestamp: number,
  previous: LessonActive | undefined,
): LessonActive => ({
  ...record,
  updateTimeStamp: Math.max(timestamp, (previous?.updateTimeStamp ?? 0) + 1),
});

const changeLocally = (
  state: LessonsActiveState,
  record: LessonActive,
  timestamp: number,
): LessonsActiveState => {
  const { key, pending } = placeOf(record);
  const previous = state[pending].get(key);
  const changed = stamp(record, timestamp, previous);
  return { ...state, [pending]: state[pending].set(key, mergeDeep(previous, changed)) };
};

/**
 * Only an attempt of one's own that still runs takes changes. What a manager looks at lies elsewhere, and what is
 * finished stays as it was judged; the signature for its session may follow.
 */
const updateRunning = (
  state: LessonsActiveState,
  record: LessonActive,
  timestamp: number,
): LessonsActiveState => {
  const { key, pending, confirmed } = placeOf(record);
  const stored = state[pending].get(key) ?? state[confirmed].get(key);
  if (!stored || stored.clientId !== record.clientId) return state;
  if (stored.achieved !== 100) return changeLocally(state, record, timestamp);
  const { signature } = record;
  return signature && signature !== stored.signature
    ? changeLocally(state, { ...stored, signature }, timestamp)
    : state;
};

/** Two attempts left in a row without a line both wait: the older one makes room under a key of its own. */
const archive = (state: LessonsActiveState, left: LessonActive, timestamp: number): LessonsActiveState => {
  const { _lessonId, clientId } = left;
  const waiting = state.lessonsActiveArchiveTemp.get(_lessonId);
  const archived =
    waiting && waiting.clientId !== clientId
      ? state.lessonsActiveArchiveTemp.set(`${_lessonId}-${waiting.clientId}`, waiting)
      : state.lessonsActiveArchiveTemp;
  return {
    ...state,
    lessonsActiveArchiveTemp: archived.set(_lessonId, stamp(left, timestamp, waiting)),
  };
};

const isSameAttempt = (one: LessonActive, other: LessonActive): boolean =>
  !one.clientId || !other.clientId || one.clientId === other.clientId;

/** An answer that was long on its way knows less than what is stored: taken over, it would undo later work. */
const isOutdated = ({ lastDate }: LessonActive, stored: LessonActive): boolean =>
  Boolean(lastDate && stored.lastDate && lastDate < stored.lastDate);

/** What waits here is united with what the service says, and waits no longer when it adds nothing to it. */
const unitePending = (state: LessonsActiveState, { key, pending, confirmed }: Place): LessonsActiveState => {
  const theirs = state[confirmed].get(key);
  const mine = state[pending].get(key);
  // An attempt that has just begun again lies in both places, and the service knows nothing of it.
  if (!theirs?._id || !mine || !isSameAttempt(theirs, mine)) return state;
  const united = uniteAttempts(theirs, mine);
  return {
    ...state,
    [pending]: united === theirs ? state[pending].delete(key) : state[pending].set(key, united),
  };
};

/** The service holds another attempt than this device. */
const meetOtherAttempt = (
  state: LessonsActiveState,
  { key, pending, confirmed }: Place,
  theirs: LessonActive,
  mine: LessonActive,
): LessonsActiveState => {
  const { current, left } = chooseAttempt(theirs, mine);
  const isKnownAsLeft = state.lessonsActiveArchiveTemp.some(({ clientId }) => clientId === left?.clientId);
  const next = left && !isKnownAsLeft ? archive(state, left, left.updateTimeStamp ?? 0) : state;
  if (current === mine) return next;
  return {
    ...next,
    // It was left for one that counts no more.
    lessonsActiveArchiveTemp: next.lessonsActiveArchiveTemp.filter(
      ({ clientId }) => clientId !== theirs.clientId,
    ),
    [confirmed]: next[confirmed].set(key, theirs),
    [pending]: current === theirs ? next[pending].delete(key) : next[pending].set(key, current),
  };
};

const receive = (state: LessonsActiveState, place: Place, theirs: LessonActive): LessonsActiveState => {
  const { key, pending, confirmed } = place;
  const stored = state[confirmed].get(key);
  const mine = state[pending].get(key) ?? stored;
  if (mine && !isSameAttempt(mine, theirs)) return meetOtherAttempt(state, place, theirs, mine);
  const isKept = stored && isSameAttempt(stored, theirs) && isOutdated(theirs, stored);
  return isKept ? state : unitePending({ ...state, [confirmed]: state[confirmed].set(key, theirs) }, place);
};

/** A list may bring no more than what changed of a record. */
const receiveFetched = (
  state: LessonsActiveState,
  records: readonly LessonActive[] = [],
  cursor?: 'since' | 'sinceSessions',
): LessonsActiveState => {
  const next = records.reduce((reached, record) => {
    const place = placeOf(record);
    if (!place.key) return reached;
    const stored = reached[place.confirmed].get(place.key);
    const isKnown = stored && isSameAttempt(stored, record) && !isOutdated(record, stored);
    return receive(reached, place, isKnown ? mergeDeep(stored, record) : record);
  }, state);
  return cursor && records.length
    ? {
        ...next,
        [cursor]: records.reduce((since, { lastDate }) => latestDate(since, lastDate), next[cursor]),
      }
    : next;
};

/** The answer becomes the confirmed record; a change made while it was under way stays pending and is sent again. */
const confirm = (
  state: LessonsActiveState,
  answer: LessonActive,
  sent: LessonActive | undefined,
): LessonsActiveState => {
  const place = placeOf(answer);
  const { key, pending } = place;
  const current = state[pending].get(key);
  const isNewer = current && (current.updateTimeStamp ?? 0) > (sent?.updateTimeStamp ?? 0);
  if (!isNewer) return receive({ ...state, [pending]: state[pending].delete(key) }, place, answer);
  const { _id, lastDate } = answer;
  // It was made on top of what was sent.
  const waiting = isSameAttempt(current, answer) ? { ...current, _id, lastDate } : current;
  return receive({ ...state, [pending]: state[pending].set(key, waiting) }, place, answer);
};

/** What comes from the journal may be older than what the service has said since. */
const uniteAllPending = (state: LessonsActiveState): LessonsActiveState =>
  [...state.lessonsActiveTemp.values(), ...state.lessonsActiveTempSessions.values()]
    .map(placeOf)
    .reduce(unitePending, state);

const startAgain = (
  state: LessonsActiveState,
  { activeLesson, timestamp }: AppAction,
): LessonsActiveState => {
  const { key, pending, confirmed } = placeOf(activeLesson);
  const record = stamp(activeLesson, timestamp, state[pending].get(key));
  return {
    ...state,
    [pending]: state[pending].set(key, record),
    [confirmed]: state[confirmed].set(key, record),
  };
};

const restore = (state: LessonsActiveState, action: AppAction): LessonsActiveState => {
  const restored = restoreSlice('lessonsActive', initialState, action);
  if (!restored) return state;
  return {
    ...restored,
    hasFetchRecords: false,
    lessonsActiveHistory: restored.lessonsActiveHistory.map((records) => Map(records)),
    lastLessonsActiveByLearnerAndLesson: restored.lastLessonsActiveByLearnerAndLesson.map((records) =>
      Map(records),
    ),
  };
};

export const lessonsActive = (state = initialState, action: AppAction): LessonsActiveState => {
  switch (action.type) {
    case resolve(FETCH_ACTIVE_LESSONS):
      return receiveFetched(
        state.hasFetchRecords ? state : { ...state, status: 'loading-success', hasFetchRecords: true },
        action.payload?.results,
        'since',
      );
    case reject(FETCH_ACTIVE_LESSONS):
      // What came once still holds.
      return state.status ? state : { ...state, status: 'loading-error' };
    case resolve(FETCH_SESSIONS_ACTIVE_LESSONS):
      return receiveFetched(
        state.statusSessions === 'loading-success' ? state : { ...state, statusSessions: 'loading-success' },
        action.payload?.results,
        'sinceSessions',
      );
    case resolve(FETCH_EXTERNAL_TRACKING_UPDATE):
    case resolve(FETCH_EXTERNAL_TRACKING_UPDATE_FOR_ONE_CONTENT):
      return receiveFetched(state, action.payload?.results);
    case resolve(FETCH_ACTIVE_LESSONS_HISTORY): {
      const records: readonly LessonActive[] = action.payload ?? [];
      const history = Map(records.flatMap((record) => (record._id ? [[record._id, record] as const] : [])));
      return {
        ...state,
        lessonsActiveHistory: state.lessonsActiveHistory.set(action.originalData._id, history),
      };
    }
    case CREATE_ACTIVE_LESSON:
      return changeLocally(state, action.payload, action.timestamp);
    case UPDATE_ACTIVE_LESSON:
      return updateRunning(state, action.payload, action.timestamp);
    case FINISH_ACTIVE_LESSON: {
      const finished: LessonActive = {
        ...action.payload,
        achieved: 100,
        stats: { ...action.payload.stats, success: action.lessonActiveSuccess },
      };
      return changeLocally(state, finished, action.timestamp);
    }
    case resolve(FETCH_ACTIVE_LESSON):
      return receiveFetched(state, [action.payload]);
    case RESET_ACTIVE_LESSON:
      return startAgain(state, action);
    case ARCHIVE_ACTIVE_LESSON:
      return archive(state, action.activeLesson, action.timestamp);
    case resolve(SEND_ARCHIVE_LESSON):
      return {
        ...state,
        lessonsActiveArchiveTemp: state.lessonsActiveArchiveTemp.filter(
          ({ clientId }) => clientId !== action.originalData.clientId,
        ),
      };
    case resolve(SEND_UPDATE_ACTIVE_LESSON):
      return confirm(state, action.payload, action.originalData);
    case resolve(FETCH_LAST_ACTIVE_LESSONS_OF_USER_ON_LESSON): {
      if (!action.payload?.length) return state;
      const { userId, lessonId } = action.originalData;
      return {
        ...state,
        lastLessonsActiveByLearnerAndLesson: state.lastLessonsActiveByLearnerAndLesson.update(
          userId,
          Map(),
          (lessons) => lessons.set(lessonId, action.payload),
        ),
      };
    }
    case SAVE_PROGRESS:
      return { ...state, progressByCid: action.progressByCid };
    case SAVE_TOTAL_TIME_SPENT:
      return {
        ...state,
        timeSpentByCid: state.timeSpentByCid.set(action.payload.cid, action.payload.timeSpent),
      };
    case DELETE_TOTAL_TIME_SPENT:
      return { ...state, timeSpentByCid: state.timeSpentByCid.delete(action.payload.cid) };
    case RESTORE_PENDING:
      return uniteAllPending(state);
    case REHYDRATE:
      return restore(state, action);
    default:
      return state;
  }
};
