/*
 * Shows the participation status of a session as a coloured message. One status, computed inside
 * useTimed, picks the severity, the ink and the translation key, so the three can't disagree.
 */
import type { LessonSession } from '@/core/model/records/tracks';
import { getSessionRemainingSpots } from '@/core/model/session/rules';
import { Message, Severity, type SeverityValue } from '@/design-system/messages/Message';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { useTimed } from '../useTimed';
import { getParticipationsStatus, type ParticipationsStatus } from './participation';

/**
 * The Record covers the whole union, so a status added to ParticipationsStatus won't compile until
 * it has a severity here. 'wait' and 'closed' share a colour but differ in text, while 'request'
 * shares both colour and text with 'open'.
 */
const SEVERITIES: Readonly<Record<ParticipationsStatus, SeverityValue>> = {
  wait: Severity.CLOSED,
  closed: Severity.CLOSED,
  request: Severity.SUCCESS,
  open: Severity.SUCCESS,
  warning: Severity.WARNING,
  full: Severity.ERROR,
};

/** The palette's own warning ink is too pale for small text. */
const LEGIBLE_WARNING = Tokens.color.text.warning.secondary;

interface ParticipationsStatusMessageProps {
  /**
   * May be undefined: it is handed on as it is, both to find the status and to count the remaining
   * places.
   */
  readonly session: LessonSession | undefined;
  readonly userRegistrationStatus?: string;
}

/** Whether people can register for a session, and how many places are left when they run short. */
export const ParticipationsStatusMessage = ({
  session,
  userRegistrationStatus,
}: ParticipationsStatusMessageProps) => {
  const t = useTranslate();
  const status = useTimed(() => getParticipationsStatus(session, userRegistrationStatus));
  return (
    <Message
      severity={SEVERITIES[status]}
      color={status === 'warning' ? LEGIBLE_WARNING : undefined}
      isIconDisabled
      style={{ alignSelf: 'flex-start' }}
    >
      {t(
        `global-user:lessonsSessions.lessonSessionsDatesList.participationMessage.${status === 'request' ? 'open' : status}`,
        { count: getSessionRemainingSpots(session) },
      )}
    </Message>
  );
};
