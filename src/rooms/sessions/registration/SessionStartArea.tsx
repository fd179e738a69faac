/*
 * Tells the user how things stand with a session, as a text, as the button into it, or by drawing
 * nothing. getIndication decides and gives back a string, which the component evaluates through
 * useTimed and then draws. Those who take part are judged by the start, their place and the end;
 * others learn only when registration will open.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { humanizeSeconds } from '@/core/model/chapter/readableDuration';
import type { LessonSession } from '@/core/model/records/tracks';
import * as rules from '@/core/model/session/rules';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { isPastDate } from '@/i18n/dateHelpers';
import dayjs from '@/i18n/dates';
import { getLanguage, translate } from '@/i18n/translator';
import { useTimed } from '../useTimed';
import { hasPlace } from './participation';
import { SessionContinueBtn } from './SessionButtons';

const START = 'global-user:lessonsSessions.messages.sessionStartIndication';

/**
 * An undefined argument to diff means now, so this counts the whole seconds left. The lower bound
 * keeps a start that has just passed from giving a negative duration: 90 seconds ahead gives 90, 5
 * seconds ago gives 0.
 */
export const describeTimeUntil = (startDate: string | undefined): string =>
  translate(`${START}.willStartSoon`, {
    duration: humanizeSeconds(Math.max(0, dayjs(startDate).diff(undefined, 'second'))),
  });

/**
 * Marks the way in among results that are otherwise texts to show, so that getIndication can keep
 * to one return type. The component has to check for it before it draws a text.
 */
const ENTER = 'enter';

/** What the user can expect of a session now: a text, nothing, or the way in. */
const getIndication = (session: LessonSession | undefined, user: rules.SessionUser): string => {
  if (!session) return translate('global-user:lessonsSessions.noSessions');
  const isPresenter = rules.isCurrentUserPresenterOnSession(session, user?._id);
  const takesPart = isPresenter || rules.getDoesUserHaveRegistration({ session, user });
  // For participants of any other kind of session there is no way in here, just the word that it
  // has started or ended.
  const canEnter = isPresenter || rules.isSessionWithSignature(session) || rules.isLiveLessonSession(session);
  if (takesPart) {
    // The start is checked before the place: someone registered without a place still sees the
    // countdown, and nothing once the session has started.
    if (!rules.hasSessionStarted(session))
      return session.startDate ? describeTimeUntil(session.startDate) : '';
    if (!hasPlace(session, user)) return '';
    // Comes before the look at the end date, so a session that can be entered keeps its button
    // after its end.
    if (canEnter) return ENTER;
    return translate(
      rules.isSessionPastEndDate(session) ? 'global-user:lessonsSessions.sessionEnded' : `${START}.started`,
    );
  }
  const opening = session.registrationsPeriod?.startDate;
  // Only an opening still to come is announced; without one, or once it has passed, there is
  // nothing to tell.
  if (!opening || isPastDate(opening)) return '';
  const date = dayjs(opening).locale(getLanguage());
  const values = { date: date.format('L'), time: date.format('LT') };
  return [
    translate(`${START}.registrationsWillOpenFirstLine`),
    translate(`${START}.registrationsWillOpenSecondLine`, values),
  ].join('\n');
};

interface SessionStartAreaProps {
  readonly session: LessonSession | undefined;
  readonly style?: StyleProp<ViewStyle>;
}

export const SessionStartArea = ({ session, style }: SessionStartAreaProps) => {
  const mainColor = useAppSelector(getMainColor);
  const user = useAppSelector(({ userProfile }) => userProfile);
  const indication = useTimed(() => getIndication(session, user));
  if (session && indication === ENTER) return <SessionContinueBtn session={session} style={style} />;
  return indication ? <Text style={[styles.text, { color: mainColor }]}>{indication}</Text> : null;
};

const styles = StyleSheet.create({
  text: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center' },
});
