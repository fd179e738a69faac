/*
 * Presents one learner's results on a capsule in two independent cards, one for attempts and one
 * for battles. Both take a stats object that may be undefined and read absent numbers as 0, so
 * they render without waiting for complete data. The attempts card also derives a completion
 * status from the counts, and replaces the figures with a message while no try has been completed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import type { Person } from '@/core/model/records/people';
import type { LearnerLessonStats } from '@/core/model/records/team';
import { getUserName } from '@/core/model/user/profileFields';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { HourglassMediumIcon } from '@/design-system/icons/general/HourglassMediumIcon';
import { SmileyIcon } from '@/design-system/icons/general/SmileyIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { Look } from '@/design-system/tokens/look';
import { humanizeDuration } from '@/i18n/durations';
import { useTranslate } from '@/i18n/useTranslate';
import { CompletionStatusTag } from '../cards/CompletionStatusTag';
import { FIGURE_COLORS, FigureGrid } from '../cards/FigureCard';
import { TeamCard } from '../cards/TeamCard';
import { getCompletionStatus } from '../contentLists';

/**
 * Read once when the module loads and shared by both cards, so success and failure look the same
 * in each.
 */
const { success, danger, warning } = FIGURE_COLORS;

interface LearnerLessonCardProps {
  /**
   * May be undefined: the name then ends up as an empty text, and the picture button receives
   * undefined as its profile.
   */
  readonly user: Partial<Person> | undefined;
  readonly stats: LearnerLessonStats['lessonStats'];
}

/** A learner's attempts at a capsule, in figures. */
export const LearnerLessonCard = ({ user, stats = {} }: LearnerLessonCardProps) => {
  const t = useTranslate();
  // The alias is used only when getUserName gives null or undefined. An empty string from it would
  // be kept, because ?? does not skip one.
  const name = getUserName(user) ?? user?.alias ?? '';
  // These defaults cover absent counts, so the comparisons below work on numbers even when stats
  // is an empty object.
  const { nbTries = 0, nbCompletedTries = 0, nbSucceededTries = 0, nbUnSucceededTries = 0 } = stats;
  // The status comes from counts, not from a stored field. With 3 tries of which 1 failed and none
  // succeeded, isCompleted and isStarted are true and isSucceeded is false. With 2 tries and
  // neither outcome, only isStarted is true. Completion is read from failed tries here, since a
  // successful one already sets the first flag.
  const status = getCompletionStatus({
    isSucceeded: nbSucceededTries > 0,
    isCompleted: nbUnSucceededTries > 0,
    isStarted: nbTries > 0,
  });
  const label = (key: string): string => t(`global-user:team.lesson.statistics.user.stats.${key}`);
  // The figures depend on completed tries, not on started ones: a learner with 2 tries and none
  // completed still gets the hourglass message, while the tag beside the name reflects the tries.
  // The score and time figures are read straight from stats, hence their own fallbacks.
  return (
    <TeamCard>
      <View style={styles.head}>
        <ProfilePictureButton profile={user} size={54} fallbackToAvatar disableAccessibility />
        <View style={styles.texts}>
          <Text role="heading" aria-level={2} numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <CompletionStatusTag status={status} />
        </View>
      </View>
      {nbCompletedTries > 0 ? (
        <FigureGrid
          figures={[
            { Icon: FlagCheckeredIcon, label: label('nbLessonCompleted'), value: nbCompletedTries },
            {
              Icon: CheckCircleIcon,
              label: label('nbLessonsuccess'),
              value: nbSucceededTries,
              color: success,
            },
            { Icon: XCircleIcon, label: label('nbLessonfailure'), value: nbUnSucceededTries, color: danger },
            { Icon: TrophyIcon, label: label('totalScore'), value: stats.totalScore ?? 0, color: warning },
            { Icon: SmileyIcon, label: label('bestScore'), value: stats.bestScore ?? 0 },
            { Icon: ClockIcon, label: label('totalTime'), value: humanizeDuration(stats.totalTimeSpent) },
          ]}
        />
      ) : (
        <View style={styles.message}>
          <HourglassMediumIcon size={44} color={Look.color.hint} />
          <Text style={styles.messageTitle}>
            {t('global-user:team.managerCapsule.capsuleNotFinished', { username: name })}
          </Text>
          <Text style={styles.messageText}>
            {t('global-user:team.managerCapsule.learnerMustFinishCapsule')}
          </Text>
        </View>
      )}
    </TeamCard>
  );
};

/**
 * Without stats the card still appears, with three zeros. A caller that wants no card for a
 * learner without battles has to leave it out itself.
 */
export const BattleStatsCard = ({ stats = {} }: { readonly stats: LearnerLessonStats['battleStats'] }) => {
  const t = useTranslate();
  const text = (key: string): string => t(`global-user:team.managerCapsule.battleStats.${key}`);
  return (
    <TeamCard title={text('title')}>
      <FigureGrid
        figures={[
          { Icon: TvlBattleIcon, label: text('achieved'), value: stats.nbAchievedBattle ?? 0 },
          { Icon: CheckCircleIcon, label: text('won'), value: stats.nbBattleWon ?? 0, color: success },
          { Icon: XCircleIcon, label: text('lost'), value: stats.nbBattleLost ?? 0, color: danger },
        ]}
      />
    </TeamCard>
  );
};

/**
 * The width limits on the message texts keep their centred lines short on wide cards.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  name: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  message: { alignItems: 'center', gap: 8, paddingVertical: 16 },
  messageTitle: {
    maxWidth: 295,
    ...Look.type.text,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
  },
  messageText: { maxWidth: 340, ...Look.type.hint, textAlign: 'center', color: Look.color.hint },
});
