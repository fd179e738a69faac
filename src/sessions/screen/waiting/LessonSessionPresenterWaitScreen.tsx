/*
 * Puts a single footer button under the presenter's waiting view. Whether the session is signed
 * decides both what the button says and what it does, so the two have to change together. The
 * connection state goes to the footer container, not to the button.
 */
import { StyleSheet, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { closeLesson } from '@/player/navigation/closeLesson';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { finishSession, nextStep } from '../../channel/presenterCommands';
import { SessionFooterContainer } from '../SessionFooter';
import type { SessionScreenProps } from '../types';
import { LessonSessionPresenterWait } from './LessonSessionPresenterWait';

/** The presenter's waiting room, with the way on to the signatures or to the end. */
export const LessonSessionPresenterWaitScreen = ({ session, lesson, isConnected }: SessionScreenProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const { isSignedSession } = session;
  const goOn = (): void => {
    // A signed session moves on to its next step and this handler leaves the lesson open, since
    // the signatures are still to come.
    if (isSignedSession) {
      dispatch(nextStep({ lesson, session }));
      return;
    }
    // Without signatures the session ends here: the finish is dispatched first, while the lesson
    // is still open, and then the lesson is closed.
    dispatch(finishSession(session));
    dispatch(closeLesson());
  };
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
          onPress={goOn}
          containerStyle={styles.button}
          style={styles.wide}
        />
      </SessionFooterContainer>
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 }, button: { flex: 1 }, wide: { width: '100%' } });
