/*
 * Wraps the presenter's list of participants in a page with a single footer button whose effect
 * depends on the session. For a signed session it dispatches nextStep; otherwise it ends the
 * session through useSessionEnd.
 */
import { StyleSheet, View } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useTranslate } from '@/i18n/useTranslate';
import { nextStep } from '@/rooms/sessions/channel/presenterCommands';
import { useSessionEnd } from '@/rooms/sessions/channel/useSessionEnd';
import { SessionFooterContainer } from '../SessionFooter';
import type { SessionScreenProps } from '../types';
import { LessonSessionPresenterWait } from './LessonSessionPresenterWait';

/** The presenter's waiting room, with the way on to the signatures or to the end. */
export const LessonSessionPresenterWaitScreen = ({ session, lesson, isConnected }: SessionScreenProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Picks both the button's label and the branch in goOn, so what the button says and what it does
  // can't drift apart. A missing value counts as unsigned.
  const { isSignedSession } = session;
  // Closing the lesson is handed to the hook as a callback; goOn itself neither waits for the end
  // nor navigates.
  const { isEnding, end } = useSessionEnd(session, () => dispatch(closeLesson()));
  const goOn = (): void => {
    if (isSignedSession) dispatch(nextStep({ lesson, session }));
    else end();
  };
  // The button's loading state follows isEnding, so it belongs to the ending of the session; the
  // nextStep branch reports no progress here.
  return (
    <View style={styles.page}>
      <LessonSessionPresenterWait session={session} lesson={lesson} />
      <SessionFooterContainer isConnected={isConnected}>
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t(
            isSignedSession
              ? 'global-user:session.signature.button.startSignatures'
              : 'global-user:session.finishSession',
          )}
          isLoading={isEnding}
          onPress={goOn}
          containerStyle={styles.button}
          style={styles.wide}
        />
      </SessionFooterContainer>
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 }, button: { flex: 1 }, wide: { width: '100%' } });
