import type { LessonSession } from '@/core/model/records/tracks';
import * as rules from '@/core/model/session/rules';
import { isPastDate } from '@/i18n/dateHelpers';
import { translate } from '@/i18n/translator';

type MaybeSession = LessonSession | undefined;

interface UserRegistration {
  /** Empty for who is not registered. */
  readonly userRegistrationStatus: string | undefined;
  /** Somebody has to agree first. */
  readonly isRegistrationConditional: boolean;
}

export const isRegistrationConditional = (session: MaybeSession): boolean =>
  rules.getActiveRegistrationConditionTypes(session?.registrationConditions).length > 0;

/** Whoever waits for an approval, or did not get it, is registered without a place. */
export const hasPlace = (session: MaybeSession, user: rules.SessionUser): boolean =>
  rules.isCurrentUserPresenterOnSession(session, user?._id) ||
  rules.getRegistrationStatusForUser({ session, user }) === 'confirmed';

export const getRegisterBtnAllowedByStatus = ({
  userRegistrationStatus,
  isRegistrationConditional: isConditional,
}: UserRegistration): boolean =>
  !(isConditional && userRegistrationStatus && userRegistrationStatus !== 'rejected');

export const getUnregisterBtnAllowedByStatus = ({
  userRegistrationStatus,
  isRegistrationConditional: isConditional,
}: UserRegistration): boolean => userRegistrationStatus === 'confirmed' && !isConditional;

/** "You have registered for this session": whoever waits for a place or a manager has sent a request. */
export const describeOwnRegistration = (status: string | undefined): string => {
  const key = status === 'confirmed' || status === 'rejected' ? status : 'request';
  return translate(`global-user:lessonsSessions.messages.${key}UserRegistration`);
};

// Where the registration of a session stands

export type ParticipationsStatus = 'wait' | 'closed' | 'request' | 'open' | 'warning' | 'full';

/** From here on the places are counted aloud. */
const FEW_PLACES = 9;

export const getParticipationsStatus = (
  session: MaybeSession,
  userRegistrationStatus?: string,
): ParticipationsStatus => {
  const { startDate, endDate } = session?.registrationsPeriod ?? {};
  if (startDate && !isPastDate(startDate)) return 'wait';
  if (rules.hasSessionStarted(session) || isPastDate(endDate)) return 'closed';
  if (userRegistrationStatus === 'request') return 'request';
  const places = rules.getSessionRemainingSpots(session);
  if (places > FEW_PLACES) return 'open';
  return places > 0 ? 'warning' : 'full';
};

/** Can nothing be done about the own registration now? */
export const isParticipationClosed = (session: MaybeSession, status: string | undefined): boolean => {
  const { startDate, endDate } = session?.registrationsPeriod ?? {};
  const isConfirmed = status === 'confirmed';
  return (
    rules.hasSessionStarted(session) ||
    Boolean(startDate && !isPastDate(startDate)) ||
    isPastDate(endDate) ||
    status === 'request' ||
    (isConfirmed ? isRegistrationConditional(session) : rules.getSessionRemainingSpots(session) <= 0)
  );
};

// What the dialog after a press says

export const EditParticipationModalType = {
  UNREGISTRATION_COMFIRMATION_NEEDED: 'unregistrationConfirmationNeeded',
  PARTICIPATION_RESTRICTED: 'participationRestricted',
  REGISTRATION_VALIDATED: 'registrationValidated',
  CONFLICT_OR_ERROR: 'conflictOrError',
  REGISTRATION_REQUESTED: 'registrationRequested',
} as const;
type ModalType = (typeof EditParticipationModalType)[keyof typeof EditParticipationModalType];

interface PressedSession {
  /** As it was when the button was pressed. */
  readonly session: LessonSession;
  readonly user: rules.SessionUser;
  /** As it is now. */
  readonly userRegistrationStatus: string | undefined;
  readonly isSubscribeError: boolean;
  /** The user's session of this lesson that allows no second one. */
  readonly restrictedSession: MaybeSession;
}

export const getParticipationModalType = ({
  session,
  user,
  userRegistrationStatus,
  isSubscribeError,
  restrictedSession,
}: PressedSession): ModalType => {
  if (isSubscribeError) return EditParticipationModalType.CONFLICT_OR_ERROR;
  if (rules.isSessionWithOnePerLesson(session) && restrictedSession && restrictedSession._id !== session._id)
    return EditParticipationModalType.PARTICIPATION_RESTRICTED;
  if (userRegistrationStatus === 'request') return EditParticipationModalType.REGISTRATION_REQUESTED;
  return rules.getDoesUserHaveRegistration({ session, user })
    ? EditParticipationModalType.UNREGISTRATION_COMFIRMATION_NEEDED
    : EditParticipationModalType.REGISTRATION_VALIDATED;
};

/** Who has to agree. */
export const describeValidators = (session: MaybeSession): string => {
  const isHrAsked = rules.hasHRValidationCondition(session);
  const isManagerAsked = rules.hasManagerValidationCondition(session);
  if (!isHrAsked && !isManagerAsked) return '';
  const key = isHrAsked && isManagerAsked ? 'both' : isHrAsked ? 'hrDepartment' : 'managers';
  return translate(`global-user:lessonsSessions.editParticipationModal.description.verifiers.${key}`);
};
