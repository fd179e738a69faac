/*
 * Tells the user how a press on the registration button turned out and offers the next step.
 * getParticipationModalType boils session, user, status, error flag and any other session of the
 * same lesson down to one type. That type then picks the icon, the translation keys and the
 * buttons. Two of the types can send an unregistration: leaving this session, and giving up the
 * other one that blocks it. The dialog keeps no visibility of its own, so it stays until the
 * parent reacts to onClose.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { getMainColor } from '@/core/context/design/designSelectors';
import { unregisterLessonSessionUser } from '@/core/learner-api/sessions/requests';
import type { LessonSession } from '@/core/model/records/tracks';
import { getMaxQuota, type SessionUser } from '@/core/model/session/rules';
import { sessionWithOnePerLessonForUserForCapsule } from '@/core/model/session/sessions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { isPastDate } from '@/i18n/dateHelpers';
import { useTranslate } from '@/i18n/useTranslate';
import { AddSessionStartCalendarEventButton } from './calendar/AddSessionStartCalendarEventButton';
import {
  describeValidators,
  getParticipationModalType,
  EditParticipationModalType as Type,
} from './participation';
import { StartDateCardIndicator } from './StartDateCardIndicator';

interface EditParticipationModalProps {
  /**
   * The session as it was at the press, while the status below is the current one; the type is
   * worked out from both.
   */
  readonly session: LessonSession;
  readonly user: SessionUser;
  readonly userRegistrationStatus: string | undefined;
  /**
   * Set by the button when the registration request itself was refused.
   */
  readonly isSubscribeError: boolean;
  readonly onClose: () => void;
}

const GOOD = { Icon: CheckCircleIcon, color: Look.color.success };
const BAD = { Icon: XCircleIcon, color: Look.color.danger };
/**
 * Needs an entry for each type that can come out, since icon and colour are taken from it without
 * a fallback.
 */
const LOOKS = {
  [Type.REGISTRATION_REQUESTED]: GOOD,
  [Type.REGISTRATION_VALIDATED]: GOOD,
  [Type.PARTICIPATION_RESTRICTED]: { Icon: WarningIcon, color: Tokens.color.icon.warning.secondary },
  [Type.CONFLICT_OR_ERROR]: BAD,
  [Type.UNREGISTRATION_COMFIRMATION_NEEDED]: BAD,
};

/**
 * The type's value is appended to these keys, so renaming a value means renaming translations too.
 */
const TEXTS = 'global-user:lessonsSessions.editParticipationModal';

/** What became of a press on the registration button, and what can be done about it. */
export const EditParticipationModal = ({
  session,
  user,
  userRegistrationStatus,
  isSubscribeError,
  onClose,
}: EditParticipationModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The session of this lesson in which the user already has a place, if there is one. It is read
  // from the store and can change while the dialog is open.
  const restrictedSession = useAppSelector((state) =>
    sessionWithOnePerLessonForUserForCapsule(state, session._lessonId),
  );
  // Reset only after a failure, when the dialog stays open for another try. Success closes it
  // instead.
  const [isSending, setIsSending] = useState(false);

  const type = getParticipationModalType({
    session,
    user,
    userRegistrationStatus,
    isSubscribeError,
    restrictedSession,
  });
  const isRestricted = type === Type.PARTICIPATION_RESTRICTED;
  const isLeaving = type === Type.UNREGISTRATION_COMFIRMATION_NEEDED;
  // Only a fresh registration or request gets the calendar button.
  const isNew = type === Type.REGISTRATION_VALIDATED || type === Type.REGISTRATION_REQUESTED;
  // Everything below speaks of this session: the blocking one when the user is restricted,
  // otherwise the one pressed. Texts, date and unregistration must all use it, or the user would
  // read about one session and leave another.
  const shown = (isRestricted && restrictedSession) || session;
  // Without a start date the creation date is compared instead.
  const hasStarted = isPastDate(shown.startDate ?? shown.creationDate);
  // A started session can't be left any more, so the dialog loses its date card and its continue
  // button. A restricted user keeps both, with the button disabled and a warning added.
  const isTooLate = isLeaving && hasStarted;
  // Suffix for the description key. Leaving a started session gives 'SessionAlreadyStarted',
  // whatever its quota; leaving a coming one with a quota of 20 gives 'Limited'; with no quota, or
  // one of 0, nothing is added. The closing button uses the suffix only in the first case.
  const variant = isTooLate ? 'SessionAlreadyStarted' : isLeaving && getMaxQuota(shown) ? 'Limited' : '';
  const { Icon, color } = LOOKS[type];

  const unregister = (): void => {
    setIsSending(true);
    // For a restricted user this cancels the other session and does not register for the new one;
    // that takes another press on the button.
    dispatch(unregisterLessonSessionUser(shown._id)).subscribe({
      error: (failure) => {
        setIsSending(false);
        showRequestFailure(failure);
      },
      complete: onClose,
    });
  };
  return (
    <AppModal isVisible onClose={onClose} style={styles.card}>
      <DialogContent style={styles.content}>
        <Icon size={48} weight="fill" color={color} />
        <Text role="heading" style={styles.title}>
          {t(`${TEXTS}.title.${type}`)}
        </Text>
        <Text style={styles.text}>
          {t(`${TEXTS}.description.${type}${variant}`, {
            registration_validators: describeValidators(shown),
          })}
        </Text>
        {!isTooLate && <StartDateCardIndicator session={shown} style={styles.wide} />}
        {isRestricted && hasStarted && <Text style={styles.warning}>{t(`${TEXTS}.warnings.${type}`)}</Text>}
        <View style={styles.buttons}>
          {isNew && <AddSessionStartCalendarEventButton session={shown} />}
          {(isRestricted || (isLeaving && !hasStarted)) && (
            <APPLabelButtonDWQ
              size="large"
              variant="primary-default"
              color={mainColor}
              label={t(`${TEXTS}.continueButtonLabel.${type}`)}
              isLoading={isSending}
              isDisabled={hasStarted}
              onPress={unregister}
              style={styles.wide}
            />
          )}
          <APPLabelButtonDWQ
            size="large"
            variant={isTooLate ? 'primary-default' : 'secondary-default'}
            color={mainColor}
            label={t(
              isTooLate
                ? `${TEXTS}.continueButtonLabel.${type}${variant}`
                : `${TEXTS}.cancelButtonLabel.${type}`,
            )}
            onPress={onClose}
            style={styles.wide}
          />
        </View>
      </DialogContent>
    </AppModal>
  );
};

/**
 * The buttons fill the card's width and stand below each other.
 */
const styles = StyleSheet.create({
  card: { maxWidth: 380 },
  content: { alignItems: 'center', gap: 16, padding: 24 },
  title: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.text },
  warning: { ...Look.type.hint, textAlign: 'center', color: Tokens.color.text.warning.secondary },
  buttons: { width: '100%', gap: 12, marginTop: 4 },
  wide: { width: '100%' },
});
