/*
 * Shows a learner's rank out of the number of ranked entries, together with the points earned. The
 * rank stored on the entry wins, and the entry's position in the ranking is used only without one.
 * Opening the full ranking is left to the caller through onOpen.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Person, ScoreEntry } from '@/core/model/records/people';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TeamCard } from '../cards/TeamCard';

interface LearnerRankingCardProps {
  readonly user: Partial<Person> | undefined;
  /**
   * Without a rank of its own, this must be the very object held in ranking, because indexOf
   * compares by reference: at index 4 it gets place 5, while a copy would get 0.
   */
  readonly entry: ScoreEntry;
  /**
   * Must be in ranking order for that fallback, and its length is the total shown after the slash.
   */
  readonly ranking: readonly ScoreEntry[];
  readonly onOpen: () => void;
}

/** A learner's place in the ranking of a capsule. */
export const LearnerRankingCard = ({ user, entry, ranking, onOpen }: LearnerRankingCardProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const text = (key: string, count?: number): string =>
    t(`global-user:team.managerCapsule.${key}`, { count });
  // Equal scores share a place.
  const rank = entry.rank ?? ranking.indexOf(entry) + 1;
  return (
    <TeamCard title={text('ranking')} onShowMorePress={onOpen}>
      <View style={styles.row}>
        <ProfilePictureButton profile={user} size={54} fallbackToAvatar disableAccessibility />
        <View style={styles.texts}>
          <Text style={[styles.rank, { color: mainColor }]}>
            {rank} / {ranking.length} {text('learner', ranking.length)}
          </Text>
          <Text style={styles.points}>
            {text('totalPointEarned')}: {text('point', entry.score ?? entry.points ?? 0)}
          </Text>
        </View>
      </View>
    </TeamCard>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flex: 1, gap: 2 },
  rank: { ...Look.type.title, fontWeight: 'bold' },
  points: { ...Look.type.hint, color: Look.color.hint },
});
