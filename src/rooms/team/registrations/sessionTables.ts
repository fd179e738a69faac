/*
 * Turns sessions and registrations into plain row objects for tables. Sessions are grouped by
 * lesson in a memoised map; participants become one flat list. Both builders skip undefined
 * entries and compare dates with the clock at the moment the rows are built.
 */
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { LessonSession } from '@/core/model/records/tracks';
import { hasHRValidationCondition } from '@/core/model/session/rules';
import { memo } from '@/helpers/memo';
import { getI18nValueForCurrentLang } from '@/i18n/i18nText';
import type { ManagedRegistration } from '../managerSelectors';

// Rows of the tables in which sessions and their participants are managed.

type Lessons = { readonly get: (id: Id) => Lesson | undefined };

const describeSession = (session: LessonSession, lessons: Lessons) => {
  const { _id, endDate, startDate, status: ownStatus, registrations, quota, location, onsite } = session;
  // A session without an end is not over, and one that ends at this very moment is. The fallback
  // to 0 satisfies the type and has no effect, as the first condition has already ruled out a
  // missing date.
  const isOver = Boolean(endDate) && new Date(endDate ?? 0).getTime() <= Date.now();
  // The row shows 'finished' in place of the session's own status, but its actions receive the own
  // one. An online session that ended yesterday has status 'finished' and actions.status 'online'.
  const status = isOver ? 'finished' : ownStatus;
  return {
    key: _id,
    live: { hasLive: session.hasLive, endDate },
    name: {
      guid: session.guid,
      title:
        session.title ??
        getI18nValueForCurrentLang({ source: lessons.get(session._lessonId), keyName: 'title' }),
    },
    status,
    startDate: { date: startDate, status },
    location: { onsite, locationName: location?.name },
    presenters: session.presenters,
    groups: Boolean(session._restrictedGroupIds?.length),
    isSignedSession: session.isSignedSession,
    isAttendanceSession: session.isAttendanceSession,
    subscriptions: { _id, registrations, quota },
    actions: { _id, status: ownStatus, endDate, hasHRValidation: hasHRValidationCondition(session) },
  };
};

/** By lesson. */
export const getSessionsTableData = memo(
  (sessions: readonly (LessonSession | undefined)[], lessons: Lessons) => {
    // Rows keep the order of the sessions within their lesson. A lesson without sessions gets no
    // entry, so get returns undefined for it and not an empty list.
    const rows = new Map<Id, ReturnType<typeof describeSession>[]>();
    for (const session of sessions)
      if (session)
        rows.set(session._lessonId, [
          ...(rows.get(session._lessonId) ?? []),
          describeSession(session, lessons),
        ]);
    return rows;
  },
);

interface ParticipantsTable {
  readonly registrations: readonly (ManagedRegistration | undefined)[];
  /**
   * Decides whether rows have a hasSignature field at all.
   */
  readonly isSignedSession: boolean;
  /**
   * Passed on to each row's actions; it doesn't affect the shown status.
   */
  readonly hasHRValidation: boolean;
  /**
   * When true, a row waits until at least one manager has confirmed.
   */
  readonly hasManagerValidation: boolean;
  readonly onAttendancePress: (userId: Id) => void;
  /**
   * Anything with a fitting get will do, such as a Map from learner id to attendance.
   */
  readonly attendances: { readonly get: (userId: Id) => string | undefined };
  /**
   * Its startDate is all that is read. Without it the session counts as not started.
   */
  readonly session?: Partial<LessonSession>;
}

/** Nobody takes part before one of the managers agrees, where they are asked. */
const getShownStatus = ({ validations }: ManagedRegistration, hasManagerValidation: boolean) =>
  hasManagerValidation && !validations?.managers?.some(({ status }) => status === 'confirmed')
    ? 'waiting-managers-validations'
    : validations?.status;

export const getSessionsUsersTableData = ({
  registrations,
  isSignedSession,
  hasHRValidation,
  hasManagerValidation,
  onAttendancePress,
  attendances,
  session = {},
}: ParticipantsTable) => {
  const isSessionStarted =
    Boolean(session.startDate) && new Date(session.startDate ?? 0).getTime() < Date.now();
  return registrations.flatMap((registration) => {
    if (!registration) return [];
    const { _userId, isSigned, email, registrationDate, userGroups } = registration;
    // With manager validation on, managers who have all rejected, or none at all, give
    // 'waiting-managers-validations'. A single confirmation is enough to show the registration's
    // own status, even beside a rejection.
    const status = getShownStatus(registration, hasManagerValidation);
    return [
      {
        key: _userId,
        ...(isSignedSession && { hasSignature: isSigned }),
        attendance: {
          attendance: attendances.get(_userId),
          // Binds the learner, so the cell can call it without knowing whose row it is in.
          onPress: () => onAttendancePress(_userId),
          isSessionStarted,
        },
        userNames: registration,
        user: registration,
        email,
        subscriptionDate: registrationDate,
        groups: userGroups,
        status,
        actions: { userId: _userId, status, hasHRValidation },
      },
    ];
  });
};
