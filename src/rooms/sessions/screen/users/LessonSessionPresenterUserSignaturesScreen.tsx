/*
 * Lays out the presenter's step of a session in which signatures are collected: the list of people
 * with their signing state fills the page, and a footer holds two commands. The back arrow
 * dispatches prevStep and the labelled button dispatches nextStep, both with the same lesson and
 * session, so the screen keeps no step of its own. The connection state goes only to the footer
 * container.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { nextStep, prevStep } from '@/rooms/sessions/channel/presenterCommands';
import { SessionFooterContainer } from '../SessionFooter';
import type { SessionScreenProps } from '../types';
import { SessionInfoHeader } from '../waiting/SessionInfoHeader';
import { LessonSessionSignatureUserList } from './LessonSessionSignatureUserList';

/** The presenter watches the learners sign. */
export const LessonSessionPresenterUserSignaturesScreen = ({
  session,
  lesson,
  isConnected,
}: SessionScreenProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The info header is handed to the list instead of being placed above it, so it scrolls away
  // with the rows and leaves them the height, while the footer stays in place.
  return (
    <View style={styles.page}>
      <LessonSessionSignatureUserList
        session={session}
        lesson={lesson}
        header={<SessionInfoHeader session={session} lesson={lesson} />}
      />
      <SessionFooterContainer isConnected={isConnected}>
        <APPIconButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          Icon={ArrowLeftIcon}
          accessibilityLabel={t('global-user:prev')}
          onPress={() => dispatch(prevStep({ lesson, session }))}
        />
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:session.signature.button.endSignatures')}
          onPress={() => dispatch(nextStep({ lesson, session }))}
          containerStyle={styles.button}
          style={styles.wide}
        />
      </SessionFooterContainer>
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 }, button: { flex: 1 }, wide: { width: '100%' } });
