/*
 * Shows a learner the lesson and the facts of its session while they wait, with a status line in
 * the footer. describeState turns the session into a message, and useTimed receives it as a
 * function that can be run again. The card's button opens the lesson within this session, plainly
 * or for review, depending on whether the lesson is achieved. The summary and that button are left
 * out when the lesson has nothing for them.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import { getMainColor } from '@/core/context/design/designSelectors';
import { isAchieved } from '@/core/model/progress/scoring';
import type { LessonSession } from '@/core/model/records/tracks';
import { isSessionFinished } from '@/core/model/session/live';
import { hasSessionStarted, isSignatureAwaited } from '@/core/model/session/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TagItem } from '@/design-system/controls/TagItem';
import { TvlSignatureIcon } from '@/design-system/icons/product/TvlSignatureIcon';
import { Look } from '@/design-system/tokens/look';
import { translate } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { LessonSessionPresentersLine } from '@/rooms/sessions/registration/LessonSessionPresentersLine';
import { SessionClassroomBtn } from '@/rooms/sessions/registration/SessionButtons';
import { DurationCardIndicator, LocationIndicator } from '@/rooms/sessions/registration/SessionIndicators';
import { describeTimeUntil } from '@/rooms/sessions/registration/SessionStartArea';
import { useTimed } from '@/rooms/sessions/useTimed';
import { SCREEN_MAX_WIDTH, SessionFooterContainer } from '../SessionFooter';
import type { SessionScreenProps } from '../types';
import { LessonSessionLessonImageHeader } from './LessonSessionLessonImageHeader';

/**
 * Uses the plain translate function because this runs inside a callback, where the useTranslate
 * hook can't be called.
 */
const describeState = (session: LessonSession): string => {
  // Has to be tested first: a finished session that has also started would otherwise be described
  // as started.
  if (isSessionFinished(session)) return translate('global-user:session.isOver');
  // A session without a startDate reads as started, which also guarantees describeTimeUntil a
  // date. Only a session that has a startDate and for which hasSessionStarted is false gets the
  // time left.
  return hasSessionStarted(session) || !session.startDate
    ? translate('global-user:lessonsSessions.messages.sessionStartIndication.started')
    : describeTimeUntil(session.startDate);
};

/** Where learners are while nobody asks anything of them: they can do the lesson on their own. */
export const LessonSessionUserWaitScreen = ({ session, lesson, isConnected }: SessionScreenProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // A function goes in instead of a finished text, because the time left goes stale while the
  // session prop stays the same.
  const state = useTimed(() => describeState(session));
  // Decides label and mode together: true gives the reviewCapsule text and opens the lesson with
  // soloMode and reviewMode, false gives seeCapsule and passes the ids alone.
  const isDone = isAchieved(lesson, lesson.lessonActive);
  const ids = { lessonId: lesson._id, sessionId: session._id };
  // The summary and the lesson button use a ternary with null, not &&, since an nbNotions of 0
  // would otherwise be rendered as a bare 0, which React Native doesn't accept outside a Text. The
  // press hands goToLesson to onNextFrame instead of dispatching it directly in the handler.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <LessonSessionLessonImageHeader lesson={lesson} />
          <Text role="heading" aria-level={2} style={styles.title}>
            {lesson.title}
          </Text>
          <LessonSessionPresentersLine session={session} />
          <View style={styles.facts}>
            <DurationCardIndicator session={session} />
            <LocationIndicator session={session} />
            {isSignatureAwaited(session) && (
              <TagItem
                variant="secondary-info"
                size="medium"
                Icon={TvlSignatureIcon}
                label={t('global-user:session.requiredSignature')}
              />
            )}
          </View>
          {lesson.summary ? (
            <Text selectable style={styles.summary}>
              {lesson.summary}
            </Text>
          ) : null}
          {lesson.nbNotions ? (
            <APPLabelButtonDWQ
              size="large"
              variant="primary-default"
              color={mainColor}
              label={t(`global-user:session.${isDone ? 'reviewCapsule' : 'seeCapsule'}`)}
              onPress={() =>
                onNextFrame(() =>
                  dispatch(goToLesson(isDone ? { ...ids, soloMode: true, reviewMode: true } : ids)),
                )
              }
            />
          ) : null}
          <SessionClassroomBtn session={session} />
        </View>
      </ScrollView>
      <SessionFooterContainer isConnected={isConnected}>
        <Text role="status" style={[styles.state, { color: mainColor }]}>
          {state}
        </Text>
      </SessionFooterContainer>
    </View>
  );
};

/**
 * The card clips its content so that the image band, which runs from edge to edge, follows the
 * rounded corners. For the same reason the side padding sits on title, facts and summary and not
 * on the card, where it would also push the band inwards.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { width: '100%', maxWidth: SCREEN_MAX_WIDTH, alignSelf: 'center', padding: 16 },
  card: {
    alignItems: 'center',
    gap: 14,
    paddingBottom: 20,
    borderRadius: Look.corner.card,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  title: {
    paddingHorizontal: 20,
    ...Look.type.headline,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
  },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 16,
    rowGap: 8,
    paddingHorizontal: 20,
  },
  summary: {
    maxWidth: 600,
    paddingHorizontal: 20,
    ...Look.type.text,
    textAlign: 'center',
    color: Look.color.text,
  },
  state: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center' },
});
