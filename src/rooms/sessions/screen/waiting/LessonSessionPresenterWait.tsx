/*
 * Shows the presenter who is registered for a session and lets them add or remove people. It only
 * fills the slots of LessonSessionUserList: the info header above the card, a caption with the
 * participant count and the add button, and a remove button for each row. The count, the rows and
 * the buttons all start from the session prop.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getNbrOfRegisteredParticipants } from '@/core/model/session/rules';
import { UsersThreeIcon } from '@/design-system/icons/general/UsersThreeIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { SessionScreenProps } from '../types';
import { LessonSessionUserList } from '../users/LessonSessionUserList';
import { SessionInfoHeader } from './SessionInfoHeader';
import { SessionRegistrationAddUserButton } from './SessionRegistrationAddUserButton';
import { SessionRegistrationRemoveUserButton } from './SessionRegistrationRemoveUserButton';

/** Where a presenter gathers the participants. */
export const LessonSessionPresenterWait = ({
  session,
  lesson,
}: Pick<SessionScreenProps, 'session' | 'lesson'>) => {
  const t = useTranslate();
  // The count and the rows come from two different functions of the session rules, so a change in
  // who counts as registered has to keep them in agreement.
  return (
    <LessonSessionUserList
      session={session}
      header={<SessionInfoHeader session={session} lesson={lesson} />}
      caption={
        <View style={styles.caption}>
          <UsersThreeIcon size={24} color={Look.color.text} />
          <Text style={styles.count}>
            {t('global-user:session.participants', { count: getNbrOfRegisteredParticipants(session) })}
          </Text>
          <SessionRegistrationAddUserButton session={session} />
        </View>
      }
      renderAction={(user) => <SessionRegistrationRemoveUserButton sessionId={session._id} user={user} />}
    />
  );
};

/**
 * The growing count pushes the add button to the far end, and wrapping lets the button drop to a
 * new line on narrow screens.
 */
const styles = StyleSheet.create({
  caption: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  count: { flexGrow: 1, ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
});
