/*
 * Collects a drawn signature from one registered person in a modal and sends it on their behalf.
 * useSignature owns the state of the drawing: its form part is spread into
 * LessonSessionSignatureForm, canSend enables the validate button, and signature is what send
 * passes on. A completed request closes the modal through onClose, while a failure leaves it open
 * so that sending can be tried again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { getMainColor } from '@/core/context/design/designSelectors';
import { signSessionForUser } from '@/core/learner-api/sessions/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { AppModal } from '@/design-system/modals/AppModal';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonSessionSignatureForm } from '../signature/LessonSessionSignatureForm';
import { useSignature } from '../signature/useSignature';
import type { RegisteredUser } from './LessonSessionUserList';

interface LessonSessionSignatureUserModalProps {
  readonly session: LessonSession;
  readonly lesson: DecoratedLesson;
  readonly user: RegisteredUser;
  /**
   * Called by the close button, by the modal's own dismissal and when the request completes. The
   * parent has to unmount this component in response, since isVisible is fixed to true.
   */
  readonly onClose: () => void;
}

/** A learner signs on the presenter's device. */
export const LessonSessionSignatureUserModal = ({
  session,
  lesson,
  user,
  onClose,
}: LessonSessionSignatureUserModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const { signature = '', canSend, form } = useSignature();
  const [isSending, setIsSending] = useState(false);

  const send = (): void => {
    // The _userId wins when there is one: with _userId u1 and _id r7 the signature is sent for u1,
    // and without a _userId for r7.
    const userId = user._userId ?? user._id;
    // Comes before subscribe, so that a request failing at once still ends with the flag at false.
    setIsSending(true);
    // The answer itself isn't read. In RxJS an error ends the stream without a complete, so the
    // loading state has to be cleared in the error handler; on completion it can stay as it is,
    // because the parent unmounts the modal.
    dispatch(signSessionForUser({ userId, sessionId: session._id, signatureBase64: signature })).subscribe({
      error: (failure) => {
        setIsSending(false);
        showRequestFailure(failure);
      },
      complete: onClose,
    });
  };
  return (
    <AppModal isVisible onClose={onClose} style={styles.card}>
      <LessonSessionSignatureForm
        {...form}
        session={session}
        lesson={lesson}
        canvasHeight={170}
        title={t('global-user:session.signature.modal.content.title', {
          userAlias: getUserDisplayName(user),
        })}
      />
      <View style={styles.footer}>
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:close')}
          onPress={onClose}
          containerStyle={styles.button}
          style={styles.wide}
        />
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:validate')}
          isDisabled={!canSend}
          isLoading={isSending}
          onPress={send}
          containerStyle={styles.button}
          style={styles.wide}
        />
      </View>
    </AppModal>
  );
};

/**
 * No padding on the card lets the white footer reach its edges, and the hidden overflow clips what
 * would stick out of the card. Both buttons have flex 1 and so share the footer's width equally.
 */
const styles = StyleSheet.create({
  card: {
    maxWidth: 580,
    height: 700,
    padding: 0,
    backgroundColor: Look.color.page,
    overflow: 'hidden',
  },
  footer: { flexDirection: 'row', gap: 12, padding: 12, backgroundColor: 'white' },
  button: { flex: 1 },
  wide: { width: '100%' },
});
