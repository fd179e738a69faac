/*
 * Shows a learner the signature form with one button to confirm. `useSignature` keeps the drawing
 * and the confirmation until the button hands the signature, the session's id and the learner's
 * active record to `signSessionAsUser`. Unlike the presenter's screen, this one has no busy state
 * and doesn't wait for an answer.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { signSessionAsUser } from '@/rooms/player/progress/progressTracking';
import { SessionFooterContainer } from '../SessionFooter';
import type { SessionScreenProps } from '../types';
import { LessonSessionSignatureForm } from './LessonSessionSignatureForm';
import { useSignature } from './useSignature';

/** A learner signs. The signature is kept with their record and travels with it. */
export const LessonSessionUserSignatureScreen = ({ session, lesson, isConnected }: SessionScreenProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The empty default satisfies the type; the button stays disabled while there is no signature.
  const { signature = '', canSend, form } = useSignature();
  // The record that the signature is stored with. Without one the button is disabled, and the
  // check in `onPress` also narrows the type for the call.
  const { lessonActive } = lesson;
  return (
    <View style={styles.page}>
      <LessonSessionSignatureForm {...form} session={session} lesson={lesson} />
      <SessionFooterContainer isConnected={isConnected}>
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:confirm')}
          isDisabled={!canSend || !lessonActive}
          onPress={() => lessonActive && dispatch(signSessionAsUser(lessonActive, signature, session._id))}
          containerStyle={styles.button}
          style={styles.wide}
        />
      </SessionFooterContainer>
    </View>
  );
};

/**
 * The page has its own background, since it can also lie over a lesson as a dialog.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  button: { flex: 1 },
  wide: { width: '100%' },
});
