import { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { dateComparator } from '@/i18n/comparators';
import { isPastDate } from '@/i18n/dateHelpers';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { type Collection, filterItems, listOf } from '../collections';
import { isSessionLesson } from '../lesson/getters';
import {
  getAllLiveAvailableLessons,
  type LessonsById,
  type RecordsById,
  sessionActiveLessonSelector,
} from '../lesson/sources';
import type { DecoratedLesson } from '../lesson/types';
import type { Id } from '../records/common';
import type { LessonSession } from '../records/tracks';
import { type SessionsById, sortedSessions } from './codes';
import * as rules from './rules';

// Which sessions concern the user, and when?

type Sessions = Collection<LessonSession>;
type SessionList = readonly LessonSession[];

const NO_SESSIONS: SessionsById = Map();

const MINUTE = 60_000;

/** Sessions start and end while none of them changes: the rule runs again every minute. */
const filterAccess = (test: (session: LessonSession, isAccessible: boolean) => boolean) =>
  memo(
    (
      sessions: Sessions,
      user: rules.SessionUser,
      lessons: LessonsById | undefined,
      records: RecordsById | undefined,
    ): Sessions =>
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
      ),
    { maxAge: MINUTE },
  ) as <Items extends Sessions>(
    sessions: Items,
    user: rules.SessionUser,
    lessons: LessonsById | undefined,
    records: RecordsById | undefined,
  ) => Items;

export const filterAccessibleSessions = filterAccess((_session, isAccessible) => isAccessible);
export const filterAccessibleOngoingSessions = filterAccess(
  (session, isAccessible) => isAccessible && rules.hasSessionStarted(session),
);
export const filterUpcomingSessions = filterAccess(
  (session, isAccessible) => isAccessible && !rules.hasSessionStarted(session),
);
const filterFinishedSessions = filterAccess((_session, isAccessible) => !isAccessible);

/** Open lessons show their sessions to everybody; the others only to those who take part. */
export const filterCurrentUserSessions = memo(
  (sessions: Sessions, lessons: LessonsById | undefined, user: rules.SessionUser): Sessions =>
    filterItems(sessions, (session: LessonSession) => {
      const lesson = lessons?.get(session._lessonId);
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
export const selectLiveSession = (state: AppState, sessionId: Id | undefined): LessonSession | null => {
  const session = selectSession(state, sessionId);
  return session?.hasLive ? session : null;
};
export const isLoadingSessions = (state: AppState): boolean => state.lessonSession.status === 'loading';
export const hasFetchSessionsFromLesson = (state: AppState, lessonId: Id) =>
  state.lessonSession.hasFetchByLessonId.get(lessonId);

/** So that what depends on the time of day is worked out anew every hour. */
const getHour = (): number => new Date().getHours();

export const getNotAchievedSessions: (state: AppState) => SessionsById = createSelector(
  [getAllSessions, getHour],
  (sessions) => sessions.filter(({ endDate }) => !isPastDate(endDate)),
);
export const getAchievedSessions: (state: AppState) => SessionsById = createSelector(
  [getAllSessions, getHour],
  (sessions) => sessions.filter(({ endDate }) => isPastDate(endDate)),
);
export const getAllLiveSessions: (state: AppState) => SessionsById = createSelector(
  [getAllSessions],
  (sessions) => sessions.filter(rules.isLiveLessonSession),
);

const getUser = (state: AppState) => state.userProfile;

export const getCurrentUserSessions = (state: AppState): SessionsById =>
  filterCurrentUserSessions(getAllSessions(state), getAllLiveAvailableLessons(state), getUser(state));
export const getCurrentUserLiveSessions = (state: AppState): SessionsById =>
  filterCurrentUserSessions(getAllLiveSessions(state), getAllLiveAvailableLessons(state), getUser(state));
export const hasAvailablesLiveSessions = (state: AppState): boolean =>
  !getCurrentUserLiveSessions(state).isEmpty();

const selectByAccess =
  (getSessions: (state: AppState) => SessionsById, filter: typeof filterAccessibleSessions) =>
  (state: AppState): SessionsById =>
    filter(
      getSessions(state),
      getUser(state),
      getAllLiveAvailableLessons(state),
      sessionActiveLessonSelector(state),
    );

export const getOngoingSessions = selectByAccess(getCurrentUserSessions, filterAccessibleOngoingSessions);
export const getOngoingLiveSessions = selectByAccess(
  getCurrentUserLiveSessions,
  filterAccessibleOngoingSessions,
);
export const getUpcomingSessions = selectByAccess(getCurrentUserSessions, filterUpcomingSessions);
export const getFinishedSessions = selectByAccess(getCurrentUserSessions, filterFinishedSessions);

const collectLessonIds = memo(
  (sessions: SessionsById): ReadonlySet<Id> => new Set(listOf(sessions).map(({ _lessonId }) => _lessonId)),
);
export const getIdSetOfRegisteredCapsules = (state: AppState): ReadonlySet<Id> =>
  collectLessonIds(getOngoingSessions(state));
export const getIsRegistered = (state: AppState, lessonId: Id): boolean =>
  getIdSetOfRegisteredCapsules(state).has(lessonId);

// Of one lesson

const DAYS_AFTER_END = 3;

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
export const sessionsNotAchievedByCapsule = (state: AppState, lessonId: Id): SessionList =>
  listOfLesson(getNotAchievedSessions(state), lessonId, Number.POSITIVE_INFINITY, 0);
export const sessionsAchievedByCapsule = (state: AppState, lessonId: Id): SessionList =>
  listOfLesson(getAchievedSessions(state), lessonId, Number.POSITIVE_INFINITY, 0);

export const sessionWithOnePerLessonForUserForCapsule = (
  state: AppState,
  lessonId: Id,
): LessonSession | undefined =>
  sessionsNotAchievedByCapsule(state, lessonId).find((session) =>
    rules.checkUserParticipationRestrictionForSession({ session, user: getUser(state) }),
  );
export const hasUserAlreadySubscribedToRestrictedSession = (state: AppState, lessonId: Id): boolean =>
  Boolean(sessionWithOnePerLessonForUserForCapsule(state, lessonId));

/** The session to propose: one's own first, then those that one can still join, the earliest first. */
export const getNextAvailableSessionForUser = (
  user: rules.SessionUser,
  sessions: Sessions | undefined,
  lesson: DecoratedLesson | undefined,
  records: RecordsById | undefined,
): LessonSession | undefined => {
  if (!lesson || !sessions) return undefined;
  const accessible = listOf(filterAccessibleSessions(sessions, user, Map([[lesson._id, lesson]]), records));
  const restricted = accessible.find((session) =>
    rules.checkUserParticipationRestrictionForSession({ session, user }),
  );
  if (restricted) return restricted;
  const getPriority = (session: LessonSession): number => {
    if (rules.isCurrentUserPresenterOnSession(session, user?._id)) return 0;
    if (rules.getDoesUserHaveRegistration({ session, user })) return 1;
    return rules.isSessionRegistrationAllowed(session) ? 2 : 3;
  };
  return [...accessible].sort(
    (one, other) =>
      getPriority(one) - getPriority(other) ||
      dateComparator({ date1: one.startDate, date2: other.startDate, sortDirection: 'ASC' }),
  )[0];
};

/** "in 2 days" */
export const getTimeUntilNextSession = (state: AppState, lessonId: Id): string | undefined => {
  const user = getUser(state);
  const next = user._id
    ? getNextAvailableSessionForUser(
        user,
        sortedSessions(sessionsByCapsule(state, lessonId)),
        getAllLiveAvailableLessons(state).get(lessonId),
        sessionActiveLessonSelector(state),
      )
    : undefined;
  return next && dayjs(next.startDate).locale(getLanguage()).fromNow();
};

const HOURS_TO_SIGN = 24;

/** Whoever was not there has nothing to sign. */
const filterUnsigned = memo(
  (sessions: SessionList, user: rules.SessionUser): SessionList =>
    sessions.filter(
      (session) =>
        (rules.isCurrentUserPresenterOnSession(session, user?._id) ||
          rules.getDoesUserHaveRegistration({ session, user })) &&
        dayjs().diff(session.endDate, 'hour') <= HOURS_TO_SIGN &&
        rules.isSessionWithSignature(session) &&
        rules.needUserOrPresenterSignature({ session, userId: user?._id }),
    ),
  { maxAge: MINUTE },
);

export const getLessonPastSessionsNotSigned = (state: AppState, lessonId: Id): SessionList =>
  filterUnsigned(sessionsAchievedByCapsule(state, lessonId), getUser(state));
