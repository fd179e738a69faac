/*
 * Shows the signature form to a presenter, with a button back to the previous step and one that
 * signs and ends the session. `useSignature` holds what the form collects and says when it can be
 * sent. Pressing the button sends the signature first, and the session is ended once that request
 * completes. Both requests share the look of one busy button, and the way back is disabled until
 * they are over.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { getMainColor } from '@/core/context/design/designSelectors';
import { signLessonSessionAsPresenter } from '@/core/learner-api/sessions/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { prevStep } from '@/rooms/sessions/channel/presenterCommands';
import { useSessionEnd } from '@/rooms/sessions/channel/useSessionEnd';
import { SessionFooterContainer } from '../SessionFooter';
import type { SessionScreenProps } from '../types';
import { LessonSessionSignatureForm } from './LessonSessionSignatureForm';
import { useSignature } from './useSignature';

/** The presenter signs last, and ends the session with it. */
export const LessonSessionPresenterSignatureScreen = ({
  session,
  lesson,
  isConnected,
}: SessionScreenProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The empty default is there for the type of the request: `canSend` is false without a
  // signature, so the button doesn't send it.
  const { signature = '', canSend, form } = useSignature();
  const [isSending, setIsSending] = useState(false);

  // The callback closes the lesson. It is handed to `useSessionEnd`, and `end` is not called
  // before the signature has been accepted.
  const { isEnding, end } = useSessionEnd(session, () => dispatch(closeLesson()));

  // Nothing is sent until `subscribe` is called on what the dispatch returns.
  const sign = (): void => {
    setIsSending(true);
    dispatch(
      signLessonSessionAsPresenter({ lessonSessionId: session._id, signatureBase64: signature }),
    ).subscribe({
      // After a failure the session goes on and the drawing is still in the form, so the presenter
      // can press again.
      error: (failure) => {
        setIsSending(false);
        showRequestFailure(failure);
      },
      // Ending belongs here and not beside the request: otherwise the session could end without
      // the presenter's signature.
      complete: () => {
        setIsSending(false);
        end();
      },
    });
  };
  return (
    <View style={styles.page}>
      <LessonSessionSignatureForm {...form} session={session} lesson={lesson} isPresenter />
      <SessionFooterContainer isConnected={isConnected}>
        <APPIconButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          Icon={ArrowLeftIcon}
          accessibilityLabel={t('global-user:prev')}
          isDisabled={isSending || isEnding}
          onPress={() => dispatch(prevStep({ lesson, session }))}
        />
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:session.signature.button.signAndEndSession')}
          isDisabled={!canSend}
          isLoading={isSending || isEnding}
          onPress={sign}
          containerStyle={styles.button}
          style={styles.wide}
        />
      </SessionFooterContainer>
    </View>
  );
};

/**
 * The container takes the room that the back button leaves in the row, and the button inside fills
 * that container.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  button: { flex: 1 },
  wide: { width: '100%' },
});
