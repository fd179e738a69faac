/*
 * Draws the bar for the one session that selectOwnNextSession picks for the lesson: the start
 * area, the classroom button and the button to change participation. The session and the user's
 * profile come from the store, the registration status is derived from both, and the three
 * together decide whether the last button is hidden. Without such a session nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { DESKTOP_SMALL_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import * as rules from '@/core/model/session/rules';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTimed } from '../useTimed';
import { EditParticipationButton } from './EditParticipationButton';
import { selectOwnNextSession } from './lessonSessions';
import { getUnregisterBtnAllowedByStatus, isRegistrationConditional } from './participation';
import { SessionClassroomBtn } from './SessionButtons';
import { SessionStartArea } from './SessionStartArea';

/** The way into the user's own session, at the foot of the lesson's start page. */
export default function LessonStartSessionActionsButtons({ lesson }: { readonly lesson: DecoratedLesson }) {
  const user = useAppSelector(({ userProfile }) => userProfile);
  const session = useAppSelector((state) => selectOwnNextSession(state, lesson));
  const status = rules.getRegistrationStatusForUser({ session, user });
  // This hook has to stay above the early return, because React needs the same hooks in the same
  // order on each render. Its callback can therefore meet a session that is undefined.
  const isRegistrationOpen = useTimed(
    () => rules.isSessionInRegistrationPeriod(session) && !rules.hasSessionStarted(session),
  );
  // Who has not chosen a date yet does so above.
  if (!session) return null;

  const canLeave = getUnregisterBtnAllowedByStatus({
    userRegistrationStatus: status,
    isRegistrationConditional: isRegistrationConditional(session),
  });
  // All three conditions must hold, so a presenter gets no button, and nobody does once the
  // session has started. A rejected user gets it even if canLeave is false.
  const canChange =
    isRegistrationOpen &&
    !rules.isCurrentUserPresenterOnSession(session, user._id) &&
    (canLeave || status === 'rejected');
  return (
    <View style={styles.bar}>
      <SessionStartArea session={session} style={styles.button} />
      <View style={styles.buttons}>
        <SessionClassroomBtn session={session} style={styles.button} />
        <EditParticipationButton session={session} isHidden={!canChange} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    gap: 8,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  buttons: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  button: { flexGrow: 1, width: '100%', maxWidth: DESKTOP_SMALL_CONTAINER_WIDTH },
});
