/*
 * Decides who may register for a session, who has signed it and who may still enter it. The small
 * checks on places, registrations and signatures accept a missing session and are combined by the
 * larger ones. `canAccessSession` comes last: it first asks what part the user has in the session,
 * then whether a led session is over or what a learner still has to do. The presenter's screen and
 * position come from the live module.
 */
import { isDayOld, isPastDate } from '@/i18n/dateHelpers';
import type { DecoratedLesson } from '../lesson/types';
import { doesUserHaveSignSession, isAchieved } from '../progress/scoring';
import type { Id } from '../records/common';
import type { LessonActive } from '../records/progress';
import type { LessonSession } from '../records/tracks';
import {
  isBehindLastQuestion,
  isFinishedScreen,
  isLastUpdateDayOld,
  isSessionFinished,
  type LiveLesson,
} from './live';

type MaybeSession = LessonSession | null | undefined;
export type SessionUser = { readonly _id?: Id } | null | undefined;
type Conditions = NonNullable<LessonSession['registrationConditions']>;

// Presenters and kind

export const getNbrOfPresenters = (session: MaybeSession): number => session?.presenters?.length ?? 0;
/**
 * Without a user id the answer is false, so a visitor who is not identified never passes for a
 * presenter.
 */
export const isCurrentUserPresenterOnSession = (session: MaybeSession, userId: Id | undefined): boolean =>
  Boolean(userId && session?.presenters?.includes(userId));
export const isLiveLessonSession = (session: MaybeSession): boolean => session?.hasLive === true;
export const canPlayAllContents = (session: MaybeSession) => session?.liveOptions?.playAllContents;
export const isSessionVisibleByCodeOnly = (session: MaybeSession): boolean =>
  Boolean(session?.visibilityModes?.includes('code'));
export const hasSessionStarted = (session: MaybeSession): boolean => isPastDate(session?.startDate);
export const isSessionPastEndDate = (session: MaybeSession): boolean => isPastDate(session?.endDate);

// Places

export const getNbRegistered = (session: MaybeSession): number => session?.registrations?.length ?? 0;
export { getNbRegistered as getNbrOfRegisteredParticipants, getNbRegistered as getParticipantsNumber };
/**
 * A live session counts those who took part according to its results, and 0 before there are any.
 * Other sessions count registrations.
 */
export const getNbrOfParticipants = (session: MaybeSession): number =>
  isLiveLessonSession(session) ? (session?.resultData?.users ?? 0) : getNbRegistered(session);
/**
 * Gives the number whatever the type of the quota. For type "min" with a max of 1 this is 1, while
 * `getMaxParticipants` returns infinity.
 */
export const getMaxQuota = (session: MaybeSession): number => session?.quota?.max ?? 0;
/** Only a quota of type "max" limits the places. */
export const getMaxParticipants = (session: MaybeSession): number =>
  (session?.quota?.type === 'max' && session.quota.max) || Number.POSITIVE_INFINITY;
/**
 * Infinite without a limit, and negative when more are registered than there are places: 12
 * registered for 10 places give -2. Compare with zero by greater or less, not by equality.
 */
export const getSessionRemainingSpots = (session: MaybeSession): number =>
  getMaxParticipants(session) - getNbRegistered(session);

// Registration

interface SessionAndUser {
  readonly session: MaybeSession;
  readonly user: SessionUser;
}

/**
 * The check on the id keeps a user without one from matching a registration that has no `_userId`.
 */
const findRegistration = ({ session, user }: SessionAndUser) =>
  user?._id ? session?.registrations?.find(({ _userId }) => _userId === user._id) : undefined;

export const getDoesUserHaveRegistration = (who: SessionAndUser): boolean => Boolean(findRegistration(who));

/**
 * Conditions can be listed and yet switched off, so the length of the raw list says nothing about
 * what is required.
 */
export const getActiveRegistrationConditionTypes = (conditions: Conditions | undefined) =>
  (conditions ?? [])
    .filter(({ conditionActivated }) => conditionActivated)
    .map(({ conditionType }) => conditionType);
export const hasHRValidationCondition = (session: MaybeSession): boolean =>
  getActiveRegistrationConditionTypes(session?.registrationConditions).includes('hr-validation');
export const hasManagerValidationCondition = (session: MaybeSession): boolean =>
  getActiveRegistrationConditionTypes(session?.registrationConditions).includes('manager-validation');
/**
 * Both conditions are present but off. A session with these defaults therefore asks for no
 * validation, and its registrations count as confirmed at once.
 */
export const createDefaultRegistrationConditions = (): Conditions => [
  { conditionType: 'hr-validation', conditionActivated: false },
  { conditionType: 'manager-validation', conditionActivated: false },
];

/** Empty for who is not registered. */
export const getRegistrationStatusForUser = (who: SessionAndUser): string | undefined => {
  const registration = findRegistration(who);
  if (!registration) return '';
  // With no active condition there is nobody to wait for, so being registered is enough. Otherwise
  // the stored status is returned, which is undefined as long as none has been recorded.
  return getActiveRegistrationConditionTypes(who.session?.registrationConditions).length
    ? registration.validations?.status
    : 'confirmed';
};

export const isSessionWithOnePerLesson = (session: MaybeSession): boolean =>
  session?.registrationGroupType === 'one-per-lesson';
/**
 * Looks at the registrations of this one session only; a caller interested in the whole lesson has
 * to ask for each of its sessions.
 */
export const checkUserParticipationRestrictionForSession = (who: SessionAndUser): boolean =>
  isSessionWithOnePerLesson(who.session) && getDoesUserHaveRegistration(who);
/**
 * Reads `participants`, a list separate from the `registrations` used above.
 */
export const isSessionUserDenied = (session: MaybeSession, userId: Id | undefined): boolean =>
  Boolean(session?.participants?.some(({ _userId, status }) => _userId === userId && status === 'denied'));
export const getLessonSessionRegisteredUsers = (session: MaybeSession) => session?.registrationData ?? [];
export const getLessonSessionRegisteredUsersIds = (session: MaybeSession): readonly (Id | undefined)[] =>
  getLessonSessionRegisteredUsers(session).map(({ _userId }) => _userId);

/** A period that only has an end imposes nothing. */
const isPeriodOpen = ({ startDate, endDate }: NonNullable<LessonSession['registrationsPeriod']>): boolean =>
  !startDate || (isPastDate(startDate) && !isPastDate(endDate));

/**
 * All four conditions must hold. The check for a session matters, because a missing one would
 * otherwise pass: it has no start, no limit of places and no period. With a quota of 1 and one
 * registration, 0 places remain and the answer is no.
 */
export const isSessionRegistrationAllowed = (session: MaybeSession): boolean =>
  Boolean(session) &&
  !hasSessionStarted(session) &&
  getSessionRemainingSpots(session) > 0 &&
  isPeriodOpen(session?.registrationsPeriod ?? {});
/**
 * Without an end of its own, the registration period lasts until the session starts.
 */
export const isSessionRegistrationPeriodOver = (session: MaybeSession): boolean =>
  isPastDate(session?.registrationsPeriod?.endDate ?? session?.startDate);
export const isSessionInRegistrationPeriod = (session: MaybeSession): boolean =>
  !isSessionRegistrationPeriodOver(session);

// Signatures

interface SessionAndUserId {
  readonly session: MaybeSession;
  readonly userId: Id | undefined;
}

export const isSessionWithSignature = (session: MaybeSession): boolean => session?.isSignedSession === true;
/** Once the presenter has ended a session, nobody can sign for it any more. */
export const isSignatureAwaited = (session: MaybeSession): boolean =>
  isSessionWithSignature(session) && !isFinishedScreen(session);
/**
 * An entry without `_userId` is identified by its own `_id`. Only an explicit true counts as
 * signed.
 */
export const hasUserSignedSession = ({ session, userId }: SessionAndUserId): boolean =>
  getLessonSessionRegisteredUsers(session).some(
    ({ _userId, _id, isSigned }) => (_userId ?? _id) === userId && isSigned === true,
  );
/** On this device, on another one or on the presenter's. */
export const hasLearnerSigned = ({
  lessonActive,
  ...who
}: SessionAndUserId & { readonly lessonActive: LessonActive | null | undefined }): boolean =>
  doesUserHaveSignSession(lessonActive ?? undefined) || hasUserSignedSession(who);
export const getSessionNumberOfSignatures = (session: MaybeSession): number =>
  getLessonSessionRegisteredUsers(session).filter(({ isSigned }) => isSigned === true).length;
/**
 * Compares within `registrationData`. When nobody is listed there, 0 equals 0 and the answer is
 * yes.
 */
export const isSessionSignedByAllUsers = (session: MaybeSession): boolean =>
  getSessionNumberOfSignatures(session) === getLessonSessionRegisteredUsers(session).length;
/**
 * Presenters who are also registered are left out, since they do not sign as learners: 5
 * registrations, one of them a presenter's, need 4 signatures. This counts `registrations`, not
 * the `registrationData` used above.
 */
export const getNbrOfSignatureNeeded = (session: MaybeSession): number =>
  (session?.registrations ?? []).filter(({ _userId }) => !isCurrentUserPresenterOnSession(session, _userId))
    .length;
/**
 * Counts entries whether or not they hold an image, so `isSessionSigned` can be true where
 * `hasAnyPresenterSignature` is still false.
 */
export const getNbrOfPresenterSignatures = (session: MaybeSession): number =>
  session?.presentersSignatures?.length ?? 0;
export const isSessionSigned = (session: MaybeSession): boolean => getNbrOfPresenterSignatures(session) > 0;
export const getPresenterSessionSignature = (session: MaybeSession, userId: Id | undefined) =>
  session?.presentersSignatures?.find(({ _userId }) => _userId === userId);
export const hasPresenterSignedSession = ({ session, userId }: SessionAndUserId): boolean =>
  Boolean(getPresenterSessionSignature(session, userId));
export const hasAnyPresenterSignature = (session: MaybeSession): boolean =>
  Boolean(session?.presentersSignatures?.some(({ signatureBase64 }) => signatureBase64));
/**
 * One signature settles the matter: an image from any presenter, an entry of this user as
 * presenter, or this user's own as learner.
 */
export const needUserOrPresenterSignature = (who: SessionAndUserId): boolean =>
  !hasAnyPresenterSignature(who.session) && !hasPresenterSignedSession(who) && !hasUserSignedSession(who);

// Access

interface SessionAttendance extends SessionAndUser {
  readonly lesson: DecoratedLesson | undefined;
  readonly lessonActive: LessonActive | undefined;
}

/** Is the user done with a session that nobody leads live? */
export const hasAchievedSimpleSession = ({
  session,
  lesson,
  lessonActive,
  userId,
}: Omit<SessionAttendance, 'user'> & { readonly userId: Id | undefined }): boolean => {
  // Looked at before progress, so a learner who has completed the lesson is not done until the
  // signature is there. Once the presenter has ended the session, no signature is awaited and this
  // no longer holds anybody back.
  const isSignatureMissing =
    isSignatureAwaited(session) && !hasLearnerSigned({ session, userId, lessonActive });
  if (isSignatureMissing) return false;
  // A lesson with notions is done when the learner has achieved it, whatever the dates say. One
  // without notions offers nothing to achieve, so the end of the session decides.
  return lesson?.nbNotions ? isAchieved(undefined, lessonActive) : isSessionFinished(session);
};

/** Its end counts where it has one: a session of several days pauses at night. */
export const isLedSessionOver = (session: MaybeSession): boolean =>
  session?.endDate ? isPastDate(session.endDate) || isFinishedScreen(session) : isSessionFinished(session);

/**
 * Is nobody asked anything any more? A class may run over its time, so the time alone ends it only where all was asked, or
 * where the presenter has been away for a day.
 */
export const isLiveOver = ({ liveSession, lesson }: LiveLesson): boolean =>
  isFinishedScreen(liveSession) ||
  (isLedSessionOver(liveSession) &&
    (isLastUpdateDayOld(liveSession) || isBehindLastQuestion({ liveSession, lesson })));

export const canAccessSession = ({ session, user, lesson, lessonActive }: SessionAttendance): boolean => {
  const isPresenter = isCurrentUserPresenterOnSession(session, user?._id);
  // A user without an id fails both checks and is refused here.
  if (!isPresenter && !getDoesUserHaveRegistration({ session, user })) return false;
  // Presenters take this way even for a session that is not live, so a lesson they have completed
  // themselves does not shut them out. Only registered learners of sessions that are not live get
  // past this line.
  if (isPresenter || isLiveLessonSession(session)) return !isLedSessionOver(session);
  // For a day what was missed can be made up for: a signature, the rest of the lesson.
  return (
    !isDayOld(session?.endDate) &&
    !hasAchievedSimpleSession({ session, lesson, lessonActive, userId: user?._id })
  );
};
