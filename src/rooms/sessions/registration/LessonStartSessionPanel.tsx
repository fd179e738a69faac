/*
 * Shows what the store holds about the sessions of one lesson: the user's own next session as a
 * card, past ones that still have to be signed, and the other dates. The panel hands the request
 * to useRefreshes and reads the outcome through selectors. The ids of the unsigned sessions filter
 * both the card and the dates, so that such a session stands in its own section only. With no
 * sessions at all, a spinner, a failure notice or a note that there are none takes their place.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { useRefreshes } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import { refreshLessonSessionsForLesson } from '@/core/learner-api/sessions/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';
import { getRegistrationStatusForUser, isCurrentUserPresenterOnSession } from '@/core/model/session/rules';
import { getLessonPastSessionsNotSigned, hasFetchSessionsFromLesson } from '@/core/model/session/sessions';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { CalendarBlankIcon } from '@/design-system/icons/general/CalendarBlankIcon';
import { Message, Severity } from '@/design-system/messages/Message';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonSessionHorizontalItem } from './LessonSessionHorizontalItem';
import { LessonSessionPresentersLine } from './LessonSessionPresentersLine';
import { LessonStartSessionsLegendDetailsContent } from './LessonStartSessionsLegendDetailsContent';
import { selectLessonSessions, selectOwnNextSession } from './lessonSessions';
import { describeOwnRegistration } from './participation';
import { DurationCardIndicator, LocationIndicator, ParticipantsNumberIndicator } from './SessionIndicators';
import { SessionSection } from './SessionSection';
import { StartDateCardIndicator } from './StartDateCardIndicator';

/**
 * How many dates are drawn before the user asks for the rest. With 5 dates, 3 are drawn along with
 * the button; with exactly 3 there is no button, as it would reveal nothing.
 */
const FIRST_DATES = 3;
const TEXTS = 'global-user:lessonsSessions';

/** The session that the user takes part in. */
const OwnSession = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  const user = useAppSelector(({ userProfile }) => userProfile);
  // The status alone sets the colour of the message: 'rejected' gives ERROR, everything else
  // SUCCESS. The text is chosen separately, and there being a presenter comes before the status.
  const status = getRegistrationStatusForUser({ session, user });
  return (
    <View style={styles.own}>
      <Message
        severity={status === 'rejected' ? Severity.ERROR : Severity.SUCCESS}
        style={styles.message}
        labelTextStyle={styles.messageText}
      >
        {isCurrentUserPresenterOnSession(session, user._id)
          ? t(`${TEXTS}.userIsASessionPresenter`)
          : describeOwnRegistration(status)}
      </Message>
      <StartDateCardIndicator session={session} style={styles.date} />
      <View style={styles.facts}>
        <DurationCardIndicator session={session} />
        <LocationIndicator session={session} />
        <ParticipantsNumberIndicator session={session} />
      </View>
      <LessonSessionPresentersLine session={session} />
    </View>
  );
};

interface LessonStartSessionPanelProps {
  readonly lesson: DecoratedLesson;
}

/** On the start page of a lesson that is taken at a date: the user's own session, and all dates. */
export default function LessonStartSessionPanel({ lesson }: LessonStartSessionPanelProps) {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const sessions = useAppSelector((state) => selectLessonSessions(state, lesson._id));
  const next = useAppSelector((state) => selectOwnNextSession(state, lesson));
  const unsigned = useAppSelector((state) => getLessonPastSessionsNotSigned(state, lesson._id));
  // Tells a list that was fetched and is empty from one that has not arrived. Boolean() reduces
  // the selector's result to true or false, so that only a change between the two matters to this
  // component.
  const isKnown = useAppSelector((state) => Boolean(hasFetchSessionsFromLesson(state, lesson._id)));
  // The request is wrapped in a function, so that it is up to useRefreshes when it is sent. Its
  // retry is what the failure notice offers further down.
  const { hasFailed, isOffline, retry } = useRefreshes('sessionsOfLesson', lesson._id, () => [
    refreshLessonSessionsForLesson(lesson._id),
  ]);
  // Goes from false to true only: once unfolded, the list stays whole for as long as the panel is
  // mounted.
  const [isWhole, setIsWhole] = useState(false);

  // Shared by the unsigned sessions and the dates. The session's id as key keeps each row tied to
  // its session when the list grows from three rows to all of them.
  const renderSession = (session: LessonSession) => (
    <LessonSessionHorizontalItem key={session._id} session={session} lesson={lesson} />
  );
  // Sessions are matched by id, so the filters below don't depend on the selectors giving back the
  // same objects.
  const unsignedIds = new Set(unsigned.map(({ _id }) => _id));
  // If the next session is itself among the unsigned ones, own is undefined. The card at the top
  // and the legend at the bottom then both disappear, and the session is left to the section for
  // unsigned ones.
  const own = next && !unsignedIds.has(next._id) ? next : undefined;
  // The user's own session is not taken out here, so it can stand both in the card and among the
  // dates. For example, five sessions of which one is unsigned leave four dates: three are drawn
  // at first, and the button reveals the fourth.
  const dates = sessions.filter(({ _id }) => !unsignedIds.has(_id));
  // The spinner needs all three conditions. Sessions already in the store are drawn at once, even
  // after a failed refresh. With an empty list, a failure goes on to LoadFailure, and a finished
  // fetch to the note that there are no sessions.
  if (!sessions.length && !isKnown && !hasFailed) return <ActivityIndicator size="large" color={mainColor} />;
  return (
    <>
      {own && <OwnSession session={own} />}
      {unsigned.length > 0 && (
        <SessionSection
          title={t(`${TEXTS}.pastSessionsTitle`)}
          description={t(`${TEXTS}.pastSessionsTitleDescription`)}
        >
          {unsigned.map(renderSession)}
        </SessionSection>
      )}
      {dates.length > 0 && (
        <SessionSection title={t(`${TEXTS}.titleSeeLess`)} description={t(`${TEXTS}.description`)}>
          {(isWhole ? dates : dates.slice(0, FIRST_DATES)).map(renderSession)}
          {!isWhole && dates.length > FIRST_DATES && (
            <APPLabelButtonDWQ
              size="large"
              variant="secondary-default"
              color={mainColor}
              label={t(`${TEXTS}.seeMore`)}
              onPress={() => setIsWhole(true)}
              style={styles.wide}
            />
          )}
        </SessionSection>
      )}
      {!sessions.length && hasFailed && <LoadFailure isOffline={isOffline} onRetry={retry} />}
      {!sessions.length && !hasFailed && (
        <View style={styles.none}>
          <CalendarBlankIcon size={56} color={Look.color.hint} />
          <Text style={styles.noneText}>{t(`${TEXTS}.noSessions`)}</Text>
        </View>
      )}
      {own && <LessonStartSessionsLegendDetailsContent session={own} />}
    </>
  );
}

const styles = StyleSheet.create({
  own: { gap: 12, padding: 16, borderRadius: Look.corner.card, backgroundColor: Look.color.page },
  message: { alignSelf: 'stretch', justifyContent: 'center', minHeight: 36, borderRadius: Look.corner.field },
  messageText: Look.type.hint,
  date: { backgroundColor: 'white' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 18, rowGap: 8 },
  wide: { width: '100%' },
  none: { alignItems: 'center', gap: 12, paddingVertical: 32 },
  noneText: { ...Look.type.text, fontWeight: '600', textAlign: 'center', color: Look.color.hint },
});
