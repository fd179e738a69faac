/*
 * Works out which lesson sessions concern the user and where each stands in time. Sessions come
 * from the store, are narrowed to those of available lessons that the user may see, and are then
 * split by an access rule into ongoing, upcoming and finished ones. Results are cached, so
 * selectors that depend on the clock also take the last turn as input; without it they would keep
 * stale lists while the store stands still. The later functions narrow the sessions to one lesson,
 * to pick the one to propose or those still to be signed.
 */
import { Map } from 'immutable';
import { createSelector } from 'reselect';
import { getNow } from '@/core/context/appContextSelectors';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { dateComparator } from '@/i18n/comparators';
import { isPastDate } from '@/i18n/dateHelpers';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { type Collection, filterItems, listOf } from '../collections';
import { findLastTurn } from '../lastTurn';
import { isSessionLesson } from '../lesson/getters';
import {
  getAllLiveAvailableLessons,
  type LessonsById,
  type RecordsById,
  sessionActiveLessonSelector,
} from '../lesson/sources';
import type { DecoratedLesson } from '../lesson/types';
import type { Id, Ms } from '../records/common';
import type { LessonSession } from '../records/tracks';
import { type SessionsById, sortedSessions } from './codes';
import * as rules from './rules';

// Which sessions concern the user, and when?

type Sessions = Collection<LessonSession>;
type SessionList = readonly LessonSession[];

/**
 * One shared empty map, so that a state without sessions gives the same reference at each call and
 * cached results built on it stay valid.
 */
const NO_SESSIONS: SessionsById = Map();

/**
 * Gets the verdict on access already worked out, so that a test only has to combine it with a
 * condition of its own.
 */
type AccessTest = (session: LessonSession, isAccessible: boolean) => boolean;

/**
 * Turns a test into a filter that returns the kind of collection it was given. The lesson is
 * looked up by the session's _lessonId, but the record by the session's own _id. Either may be
 * missing, and the access rule is then asked with undefined.
 */
const filterAccess =
  (test: AccessTest) =>
  <Items extends Sessions>(
    sessions: Items,
    user: rules.SessionUser,
    lessons: LessonsById | undefined,
    records: RecordsById | undefined,
  ): Items =>
    filterItems(sessions, (session: LessonSession) =>
      test(
        session,
        rules.canAccessSession({
          session,
          user,
          lesson: lessons?.get(session._lessonId),
          lessonActive: records?.get(session._id),
        }),
      ),
    );

export const filterAccessibleSessions = filterAccess((_session, isAccessible) => isAccessible);
/**
 * Together with the upcoming filter this splits the accessible sessions at their start: one that
 * has started belongs here, one that has not belongs there.
 */
export const filterAccessibleOngoingSessions = filterAccess(
  (session, isAccessible) => isAccessible && rules.hasSessionStarted(session),
);
export const filterUpcomingSessions = filterAccess(
  (session, isAccessible) => isAccessible && !rules.hasSessionStarted(session),
);
/**
 * Finished means here that access is refused, whatever the end date says. That is why ongoing,
 * upcoming and finished share out a list without overlap.
 */
const filterFinishedSessions = filterAccess((_session, isAccessible) => !isAccessible);

/** Open lessons show their sessions to everybody; the others only to those who take part. */
export const filterCurrentUserSessions = memo(
  (sessions: Sessions, lessons: LessonsById | undefined, user: rules.SessionUser): Sessions =>
    filterItems(sessions, (session: LessonSession) => {
      // A session whose lesson is not in the map is dropped, even for its presenter, so nothing is
      // listed until the lessons are loaded.
      const lesson = lessons?.get(session._lessonId);
      // Worked out even when no lesson was found, so it may count only together with the check on
      // the lesson below.
      const isOpen = !isSessionLesson(lesson) && !rules.isSessionVisibleByCodeOnly(session);
      return Boolean(
        lesson &&
          (isOpen ||
            rules.isCurrentUserPresenterOnSession(session, user?._id) ||
            rules.getDoesUserHaveRegistration({ session, user })),
      );
    }),
) as <Items extends Sessions>(
  sessions: Items,
  lessons: LessonsById | undefined,
  user: rules.SessionUser,
) => Items;

// The slice

export const getAllSessions = (state: AppState): SessionsById =>
  state.lessonSession.lessonSessions ?? NO_SESSIONS;
export const selectSession = (state: AppState, sessionId: Id | undefined): LessonSession | undefined =>
  sessionId ? getAllSessions(state).get(sessionId) : undefined;
/**
 * Gives null both for an unknown session and for one without a live part; callers can't tell the
 * two apart.
 */
export const selectLiveSession = (state: AppState, sessionId: Id | undefined): LessonSession | null => {
  const session = selectSession(state, sessionId);
  return session?.hasLive ? session : null;
};
export const isLoadingSessions = (state: AppState): boolean => state.lessonSession.status === 'loading';
export const hasFetchSessionsFromLesson = (state: AppState, lessonId: Id) =>
  state.lessonSession.hasFetchByLessonId.get(lessonId);

/**
 * In milliseconds, 86,400,000, because it is added to the results of getTime.
 */
const DAY = 24 * 60 * 60 * 1000;

/** Sessions begin and end while none of them changes: what depends on that is worked out anew at each such moment. */
const getSessionsTurn: (state: AppState) => Ms = createSelector([getAllSessions, getNow], (sessions, now) =>
  findLastTurn(
    listOf(sessions).flatMap(({ startDate, endDate, statusData }) => [
      startDate,
      endDate,
      // A day after its end, its begin or its last step a session counts as over.
      endDate && new Date(endDate).getTime() + DAY,
      startDate && new Date(startDate).getTime() + DAY,
      statusData?.updateTime && new Date(statusData.updateTime).getTime() + DAY,
    ]),
    now,
  ),
);

/**
 * The turn is an input that the result function doesn't read. Whether a date is past depends on
 * the clock, which reselect can't see, so a session that ends would otherwise stay here until the
 * map of sessions changed.
 */
export const getNotAchievedSessions: (state: AppState) => SessionsById = createSelector(
  [getAllSessions, getSessionsTurn],
  (sessions) => sessions.filter(({ endDate }) => !isPastDate(endDate)),
);
/**
 * The same test the other way round and on the same inputs, so a session moves from the one map to
 * the other when its end has passed.
 */
export const getAchievedSessions: (state: AppState) => SessionsById = createSelector(
  [getAllSessions, getSessionsTurn],
  (sessions) => sessions.filter(({ endDate }) => isPastDate(endDate)),
);
export const getAllLiveSessions: (state: AppState) => SessionsById = createSelector(
  [getAllSessions],
  (sessions) => sessions.filter(rules.isLiveLessonSession),
);

const getUser = (state: AppState) => state.userProfile;

/**
 * The lessons are those available live, so a session of any other lesson is left out, whoever
 * takes part in it.
 */
export const getCurrentUserSessions = (state: AppState): SessionsById =>
  filterCurrentUserSessions(getAllSessions(state), getAllLiveAvailableLessons(state), getUser(state));
export const getCurrentUserLiveSessions = (state: AppState): SessionsById =>
  filterCurrentUserSessions(getAllLiveSessions(state), getAllLiveAvailableLessons(state), getUser(state));
export const hasAvailablesLiveSessions = (state: AppState): boolean =>
  !getCurrentUserLiveSessions(state).isEmpty();

/**
 * Each call makes a selector with a cache of its own, so the lists don't push out one another's
 * results. Call it once per list when the module loads, not while rendering. The turn comes last
 * among the inputs and is not passed on: it only forces a new run when a session begins or ends.
 */
const selectByAccess = (
  getSessions: (state: AppState) => SessionsById,
  filter: typeof filterAccessibleSessions,
): ((state: AppState) => SessionsById) =>
  createSelector(
    [getSessions, getUser, getAllLiveAvailableLessons, sessionActiveLessonSelector, getSessionsTurn],
    (sessions, user, lessons, records) => filter(sessions, user, lessons, records),
  );

export const getOngoingSessions = selectByAccess(getCurrentUserSessions, filterAccessibleOngoingSessions);
export const getOngoingLiveSessions = selectByAccess(
  getCurrentUserLiveSessions,
  filterAccessibleOngoingSessions,
);
export const getUpcomingSessions = selectByAccess(getCurrentUserSessions, filterUpcomingSessions);
/**
 * Must start from the user's sessions: the filter keeps whatever the user can't access, so on all
 * sessions it would also list those that never concerned them.
 */
export const getFinishedSessions = selectByAccess(getCurrentUserSessions, filterFinishedSessions);

/**
 * Several sessions of one lesson give one id. The set is cached to keep its identity while the
 * sessions stay the same.
 */
const collectLessonIds = memo(
  (sessions: SessionsById): ReadonlySet<Id> => new Set(listOf(sessions).map(({ _lessonId }) => _lessonId)),
);
/**
 * Built from ongoing sessions, so a lesson whose only session has yet to begin is not in the set.
 */
export const getIdSetOfRegisteredCapsules = (state: AppState): ReadonlySet<Id> =>
  collectLessonIds(getOngoingSessions(state));
export const getIsRegistered = (state: AppState, lessonId: Id): boolean =>
  getIdSetOfRegisteredCapsules(state).has(lessonId);

// Of one lesson

const DAYS_AFTER_END = 3;

/** So that what ended some days ago leaves the lists, though nothing else changes. */
const getHour = (): number => new Date().getHours();

/**
 * The hour is not read; it is only part of the cache key, so that the days are counted again when
 * it changes. Days are whole ones: with a limit of 3, a session that ended 3 days and 20 hours ago
 * stays, and one that ended 4 days ago goes. A session without an end stays.
 */
const listOfLesson = memo(
  (sessions: SessionsById, lessonId: Id, daysAfterEnd: number, _hour: number): SessionList =>
    listOf(sessions).filter(
      ({ _lessonId, endDate }) =>
        _lessonId === lessonId && (!endDate || dayjs().diff(endDate, 'day') <= daysAfterEnd),
    ),
);

/** Those of the last days too. */
export const sessionsByCapsule = (state: AppState, lessonId: Id): SessionList =>
  listOfLesson(getAllSessions(state), lessonId, DAYS_AFTER_END, getHour());
/**
 * Infinity switches the day limit off, and the fixed 0 keeps the hour out of the cache key, since
 * the selector before it already follows the turns.
 */
export const sessionsNotAchievedByCapsule = (state: AppState, lessonId: Id): SessionList =>
  listOfLesson(getNotAchievedSessions(state), lessonId, Number.POSITIVE_INFINITY, 0);
export const sessionsAchievedByCapsule = (state: AppState, lessonId: Id): SessionList =>
  listOfLesson(getAchievedSessions(state), lessonId, Number.POSITIVE_INFINITY, 0);

/**
 * Sessions that have ended are not looked at, so a past one can't count as the user's restricted
 * session.
 */
export const sessionWithOnePerLessonForUserForCapsule = (
  state: AppState,
  lessonId: Id,
): LessonSession | undefined =>
  sessionsNotAchievedByCapsule(state, lessonId).find((session) =>
    rules.checkUserParticipationRestrictionForSession({ session, user: getUser(state) }),
  );
export const hasUserAlreadySubscribedToRestrictedSession = (state: AppState, lessonId: Id): boolean =>
  Boolean(sessionWithOnePerLessonForUserForCapsule(state, lessonId));

/** The session to propose, of those that the user takes part in: what they lead comes first, then the earliest. */
export const getNextAvailableSessionForUser = (
  user: rules.SessionUser,
  sessions: Sessions | undefined,
  lesson: DecoratedLesson | undefined,
  records: RecordsById | undefined,
): LessonSession | undefined => {
  if (!lesson || !sessions) return undefined;
  // The filter looks lessons up by id, so the single lesson is wrapped in a map of one entry.
  const accessible = listOf(filterAccessibleSessions(sessions, user, Map([[lesson._id, lesson]]), records));
  // A match is returned at once, ahead of sessions that the user leads or that begin earlier.
  const restricted = accessible.find((session) =>
    rules.checkUserParticipationRestrictionForSession({ session, user }),
  );
  if (restricted) return restricted;
  const isLed = (session: LessonSession): number =>
    Number(rules.isCurrentUserPresenterOnSession(session, user?._id));
  // Sorts a copy, because sort changes its array in place. A led session counts 1 and another 0,
  // so the difference puts the led one first; a difference of 0 falls through to the start dates.
  // An empty list gives undefined.
  return [...accessible].sort(
    (one, other) =>
      isLed(other) - isLed(one) ||
      dateComparator({ date1: one.startDate, date2: other.startDate, sortDirection: 'ASC' }),
  )[0];
};

/** "in 2 days"; nothing once it has begun. */
export const getTimeUntilNextSession = (state: AppState, lessonId: Id): string | undefined => {
  const user = getUser(state);
  // A profile without an id gets no proposal. The list still holds sessions that ended in the last
  // days, so the start has to be checked afterwards.
  const next = user._id
    ? getNextAvailableSessionForUser(
        user,
        sortedSessions(sessionsByCapsule(state, lessonId)),
        getAllLiveAvailableLessons(state).get(lessonId),
        sessionActiveLessonSelector(state),
      )
    : undefined;
  return next?.startDate && dayjs(next.startDate).isAfter(dayjs())
    ? dayjs(next.startDate).locale(getLanguage()).fromNow()
    : undefined;
};

/**
 * Compared with whole hours since the end: after 24 hours and 59 minutes a session still counts,
 * after 25 hours no longer.
 */
const HOURS_TO_SIGN = 24;

/** Whoever was not there has nothing to sign. */
const filterUnsigned = memo(
  (sessions: SessionList, user: rules.SessionUser): SessionList =>
    sessions.filter(
      (session) =>
        (rules.isCurrentUserPresenterOnSession(session, user?._id) ||
          rules.getDoesUserHaveRegistration({ session, user })) &&
        dayjs().diff(session.endDate, 'hour') <= HOURS_TO_SIGN &&
        rules.isSignatureAwaited(session) &&
        rules.needUserOrPresenterSignature({ session, userId: user?._id }),
    ),
  { maxAge: 60_000 },
);

/**
 * Only sessions that have ended come in, and without a limit in days, so the limit in hours alone
 * decides how far back the list reaches.
 */
export const getLessonPastSessionsNotSigned = (state: AppState, lessonId: Id): SessionList =>
  filterUnsigned(sessionsAchievedByCapsule(state, lessonId), getUser(state));
