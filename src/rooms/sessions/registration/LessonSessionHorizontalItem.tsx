/*
 * Draws the card of one session: its date, facts, the user's own standing, and the buttons that
 * fit the moment. The standing comes from two sources, whether the user presents the session and
 * which registration status they have. Together with a few checks that depend on the time, it
 * decides between entering, registering, and reading that it is over. The registration button is
 * mounted at all times and merely told to hide, because it owns the outcome dialog: unmounting it
 * after a successful press would take the dialog away too.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectAllSessionActiveLessons } from '@/core/model/progress/ownRecords';
import type { LessonSession } from '@/core/model/records/tracks';
import { isSessionFinished } from '@/core/model/session/live';
import * as rules from '@/core/model/session/rules';
import { useAppSelector } from '@/core/store/hooks';
import { TvlLiveIcon } from '@/design-system/icons/product/TvlLiveIcon';
import { TvlSignatureIcon } from '@/design-system/icons/product/TvlSignatureIcon';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { useTimed } from '../useTimed';
import { EditParticipationButton } from './EditParticipationButton';
import { ParticipationsStatusMessage } from './ParticipationsStatusMessage';
import { describeOwnRegistration, hasPlace, isRegistrationConditional } from './participation';
import { SessionContinueBtn } from './SessionButtons';
import { DurationIndicator, LocationIndicator, ParticipantsNumberIndicator } from './SessionIndicators';

interface LessonSessionHorizontalItemProps {
  readonly session: LessonSession;
  readonly lesson: DecoratedLesson;
}

/** One date of a lesson, with all that the user can do about it. */
export const LessonSessionHorizontalItem = ({ session, lesson }: LessonSessionHorizontalItemProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const user = useAppSelector(({ userProfile }) => userProfile);
  // The user's own progress record for this session, undefined if there is none yet. The access
  // check below takes it into account.
  const lessonActive = useAppSelector((state) => selectAllSessionActiveLessons(state).get(session._id));

  // A presenter needs no registration: they take part without a status, and the registration
  // button stays hidden for them.
  const isPresenter = rules.isCurrentUserPresenterOnSession(session, user._id);
  const status = rules.getRegistrationStatusForUser({ session, user });
  /** Somebody has agreed: only they can take it back. */
  const isSettled = status === 'confirmed' && isRegistrationConditional(session);
  // Checks that depend on the time go to useTimed as functions, not as finished values, so the
  // hook decides when they are evaluated.
  const hasStarted = useTimed(() => rules.hasSessionStarted(session));
  // Not enough by itself to show the button: a session that has started hides it even while this
  // is still true.
  const isRegistrationOpen = useTimed(() => rules.isSessionInRegistrationPeriod(session));
  const isAccessible = useTimed(() => rules.canAccessSession({ session, user, lesson, lessonActive }));
  // Any status counts, so a request still waiting for an answer is enough. This also chooses how
  // the end is judged: for those taking part, the session has started and is no longer accessible;
  // for the others, it is finished.
  const takesPart = isPresenter || Boolean(status);
  // Gives the card its coloured border. The button to continue asks for a place in the session as
  // well.
  const isMine = isAccessible && takesPart;
  // It may go on for the others: whoever is not in it reads that they can no longer register.
  const isOver = useTimed(() => (takesPart ? hasStarted && !isAccessible : isSessionFinished(session)));
  // The locale is set on this one date only and leaves the global dayjs setting as it is. A
  // session without a start date shows its creation date.
  const date = dayjs(session.startDate ?? session.creationDate).locale(getLanguage());
  // Presenting comes before any registration status. With neither, this is empty and no line is
  // drawn.
  const own = isPresenter
    ? t('global-user:lessonsSessions.userIsASessionPresenter')
    : status && describeOwnRegistration(status);

  return (
    <View style={[styles.card, isMine && { borderColor: mainColor }]}>
      <View style={styles.head}>
        <Text role="heading" aria-level={3} style={styles.date}>
          {date.format('LL')}
        </Text>
        {session.hasLive && <TvlLiveIcon size={20} color={Look.color.hint} />}
        {session.isSignedSession && <TvlSignatureIcon size={20} color={Look.color.hint} />}
      </View>
      <View style={styles.facts}>
        <DurationIndicator session={session} />
        <LocationIndicator session={session} />
        <ParticipantsNumberIndicator session={session} />
      </View>
      {own ? <Text style={[styles.own, { color: mainColor }]}>{own}</Text> : null}
      {!takesPart && !isOver && <ParticipationsStatusMessage session={session} />}
      {isOver && <Text style={styles.over}>{t('global-user:lessonsSessions.sessionEnded')}</Text>}
      <View style={styles.buttons}>
        {isMine && hasPlace(session, user) && <SessionContinueBtn session={session} style={styles.button} />}
        <EditParticipationButton
          session={session}
          isHidden={isPresenter || isSettled || !isRegistrationOpen || hasStarted}
          style={styles.button}
        />
      </View>
    </View>
  );
};

/**
 * The negative margin of the button row cancels the card's gap: 10 - 10 = 0 for an empty row. Each
 * button brings 10 of its own, which restores the distance and also parts wrapped rows. The three
 * numbers must change together.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 16,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  date: { flex: 1, ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 18, rowGap: 8 },
  own: { ...Look.type.hint, fontWeight: '600' },
  over: { ...Look.type.hint, fontWeight: 'bold', color: Look.color.hint },
  // Where nothing can be pressed, the row takes no room.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, marginTop: -10 },
  button: { flexGrow: 1, marginTop: 10 },
});
