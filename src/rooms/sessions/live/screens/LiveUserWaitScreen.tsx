/*
 * Fills the time in which learners can only wait, with a card of facts about the session above a
 * pulsing animation. The number of participants comes from the session, the number of activities
 * from lesson and session together, and the points from the lesson. Nothing here changes the
 * session or leads on to another screen. The same layout serves before the start and during a
 * pause, and only the title tells the two apart.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getLessonPoints } from '@/core/model/lesson/getters';
import { getAllLessonContentsAndQuestionsForLive, isPaused } from '@/core/model/session/live';
import { canPlayAllContents, getNbrOfParticipants } from '@/core/model/session/rules';
import { useAppSelector } from '@/core/store/hooks';
import { CardsIcon } from '@/design-system/icons/general/CardsIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { UserIcon } from '@/design-system/icons/general/UserIcon';
import { AnimatedPulse } from '@/design-system/ripple/AnimatedPulse';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonChapterUnit } from '@/rooms/player/cover/ChapterStartMetrics';
import type { SessionScreenProps } from '@/rooms/sessions/screen/types';

/**
 * Window width above which the animation gets its larger size.
 */
const WIDE = 1185;

/** Learners wait for their presenter: before the start, and in a break. */
export const LiveUserWaitScreen = ({ session, lesson }: Pick<SessionScreenProps, 'session' | 'lesson'>) => {
  const t = useTranslate();
  const { width } = useWindowDimensions();
  // Sets only the gap between the two figures, 60 or 20. It comes from the store and not from the
  // width read above, so the two need not switch together.
  const isLarge = useAppSelector(isLargeScreen);
  // May be missing, in which case the animation falls back to the brand colour.
  const mainColor = useAppSelector(getMainColor);
  // Used twice: printed as the number, and passed as the count by which the translation picks
  // singular or plural.
  const users = getNbrOfParticipants(session);
  // The same list, with the same flag, numbers the steps in spokenStep.ts, so the total read here
  // agrees with the "3/10" announced there. Change both calls together.
  const activities = getAllLessonContentsAndQuestionsForLive(
    lesson,
    Boolean(canPlayAllContents(session)),
  ).length;
  // The comparison is strict: a window of 1185 gives 197, one of 1186 gives 297. The value is both
  // width and height, which keeps the animation's box square.
  const size = width > WIDE ? 297 : 197;
  // Common start of the translation keys for both figures.
  const cover = 'global-user:lesson.chapter.coverPage';
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.card}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {t(`global-user:${isPaused(session) ? 'liveCapsuleQuizzInPauseTitle' : 'liveWillStartSoon'}`)}
        </Text>
        <View style={styles.users}>
          <UserIcon size={18} color={Look.color.text} />
          <Text style={styles.usersText}>
            {`${users} ${t('global-user:live.connectedLearnerNumber', { count: users })}`}
          </Text>
        </View>
        <View style={[styles.units, { gap: isLarge ? 60 : 20 }]}>
          <LessonChapterUnit
            Icon={CardsIcon}
            unit={t(`${cover}.activity`, { count: activities })}
            value={String(activities)}
          />
          <LessonChapterUnit
            Icon={TrophyIcon}
            unit={t(`${cover}.toEarn`)}
            value={String(getLessonPoints(lesson, lesson?.lessonActive))}
          />
        </View>
      </View>
      <View style={{ width: size, height: size }}>
        <AnimatedPulse mainColor={mainColor ?? Look.color.brand} />
      </View>
    </ScrollView>
  );
};

/**
 * flexGrow lets the content fill a tall window, so that it can be centred, and still scroll in a
 * low one.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 16 },
  card: {
    width: '100%',
    maxWidth: 586,
    gap: 20,
    paddingVertical: 24,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  title: {
    paddingHorizontal: 16,
    ...Look.type.headline,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
  },
  users: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 10,
    backgroundColor: Look.color.softLine,
  },
  usersText: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  units: { flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 16 },
});
