/*
 * Offers the button by which a user joins or leaves a session, and opens a dialog with the
 * outcome. A press either opens that dialog at once, when something must be confirmed or explained
 * first, or sends the registration and opens it when the answer is in. The dialog compares two
 * moments: the session kept in the outcome is the one from the press, while user and status are
 * read afresh on each render. Leaving is never requested here; the dialog does that.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { getMainColor } from '@/core/context/design/designSelectors';
import { registerLessonSessionUser } from '@/core/learner-api/sessions/requests';
import type { LessonSession } from '@/core/model/records/tracks';
import { getRegistrationStatusForUser, isSessionWithOnePerLesson } from '@/core/model/session/rules';
import { hasUserAlreadySubscribedToRestrictedSession } from '@/core/model/session/sessions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useTranslate } from '@/i18n/useTranslate';
import type { RequestFailure } from '@/platform/network/types';
import { useTimed } from '../useTimed';
import { EditParticipationModal } from './EditParticipationModal';
import * as participation from './participation';

interface EditParticipationButtonProps {
  /**
   * The current session, which may be replaced by a newer record while the request runs.
   */
  readonly session: LessonSession;
  /** Nothing to press, also when that is what a press has led to: its outcome is told all the same. */
  readonly isHidden?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

interface Outcome {
  /** The session as it was when the button was pressed: the dialog speaks of what has changed since. */
  readonly session: LessonSession;
  /**
   * True only after a request failed for a reason other than the network.
   */
  readonly isSubscribeError: boolean;
}

/** Registers the user for a session, asks for a place in it, or takes them out again. */
export const EditParticipationButton = ({ session, isHidden, style }: EditParticipationButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const user = useAppSelector(({ userProfile }) => userProfile);
  // The user already holds a place in a session of this lesson, and the lesson allows just one.
  const isRestricted = useAppSelector(
    (state) =>
      isSessionWithOnePerLesson(session) &&
      hasUserAlreadySubscribedToRestrictedSession(state, session._lessonId),
  );
  const [isSending, setIsSending] = useState(false);
  // Undefined means no dialog, and closing it brings that back.
  const [outcome, setOutcome] = useState<Outcome>();

  const status = getRegistrationStatusForUser({ session, user });
  const isConditional = participation.isRegistrationConditional(session);
  const isClosed = useTimed(() => participation.isParticipationClosed(session, status));
  // This and the closing check both have a say: either one alone disables the button.
  const isAllowed = participation.getRegisterBtnAllowedByStatus({
    userRegistrationStatus: status,
    isRegistrationConditional: isConditional,
  });
  const isConfirmed = status === 'confirmed';
  // Chooses only the label, not what a press does. 'confirmed' gives 'unregister'; a conditional
  // session without a status gives 'request'; with the status 'request' it gives 'register'.
  const action = isConfirmed ? 'unregister' : isConditional && status !== 'request' ? 'request' : 'register';

  const press = (): void => {
    // No request goes out in these two cases: the dialog asks for consent to leave, or names the
    // session that stands in the way.
    if (isConfirmed || isRestricted) {
      setOutcome({ session, isSubscribeError: false });
      return;
    }
    setIsSending(true);
    dispatch(registerLessonSessionUser({ lessonSessionId: session._id })).subscribe({
      error: (failure: RequestFailure) => {
        // Both endings must reset this, or the button would go on loading.
        setIsSending(false);
        showRequestFailure(failure);
        // Without a line nobody has said that the session is full.
        if (!failure.isNetworkError) setOutcome({ session, isSubscribeError: true });
      },
      complete: () => {
        setIsSending(false);
        // This is still the session of the render in which the button was pressed, even if the
        // store has a newer one by now.
        setOutcome({ session, isSubscribeError: false });
      },
    });
  };
  return (
    <>
      {!isHidden && (
        <APPLabelButtonDWQ
          size="large"
          variant={isConfirmed ? 'secondary-default' : 'primary-default'}
          color={mainColor}
          label={t(`global-user:lessonsSessions.editParticipationButtonLabel.${action}`)}
          isLoading={isSending}
          isDisabled={isClosed || !isAllowed}
          onPress={press}
          containerStyle={style}
          style={styles.wide}
        />
      )}
      {outcome && (
        <EditParticipationModal
          {...outcome}
          user={user}
          userRegistrationStatus={status}
          onClose={() => setOutcome(undefined)}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({ wide: { width: '100%' } });
