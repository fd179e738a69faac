/*
 * Shows one track of a learner as a pressable card with two progress bars, for lessons completed
 * and lessons validated. Both bars are measured against the number of lesson entries in the track,
 * which is also the count shown in the head. A track without entries cannot be pressed, and its
 * card loses the arrow to say so.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { LearnerTrack } from '@/core/model/records/team';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { FIGURE_COLORS } from '../cards/FigureCard';

interface LearnerTrackCardProps {
  readonly track: LearnerTrack;
  readonly onPress: () => void;
}

/** Rounded down: a track is not done before its last capsule. */
const getShare = (count: number | undefined, total: number): number =>
  total ? Math.floor(((count ?? 0) / total) * 100) : 0;

/** How far a learner came on a track. */
export const LearnerTrackCard = ({ track, onPress }: LearnerTrackCardProps) => {
  const t = useTranslate();
  // The main colour may be missing, so the text colour steps in and the first bar still has a
  // colour.
  const mainColor = useAppSelector(getMainColor) ?? Look.color.text;
  // Missing lesson entries are treated like an empty list, while the two counts may stay
  // undefined, as getShare reads that as 0.
  const { trackTitle, nbCompletedLessons, nbValidatedLessons, lessonStats = [] } = track;
  // The total for everything below. At 0 both shares are 0 rather than the result of a division by
  // zero, and the card is disabled.
  const count = lessonStats.length;
  // The keys double as the endings of the translation keys for the labels. With 7 entries, 5
  // completed and 3 validated, the bars show 71 and 42: 71.4 and 42.9 both lose their fraction.
  const bars = [
    { key: 'completed', share: getShare(nbCompletedLessons, count), color: mainColor },
    { key: 'succeeded', share: getShare(nbValidatedLessons, count), color: FIGURE_COLORS.success },
  ];
  return (
    <Pressable
      role="button"
      disabled={!count}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.head}>
        <Text numberOfLines={2} style={styles.title}>
          {trackTitle}
        </Text>
        <Text style={styles.text}>{t('global-user:lessonNbr', { count })}</Text>
        {count > 0 && <CaretRightIcon size={18} color={Look.color.hint} />}
      </View>
      <View style={styles.bars}>
        {bars.map(({ key, share, color }) => (
          <View key={key} style={styles.bar}>
            <Text style={styles.text}>
              {t(`global-user:team.users.stats.${key}`)} <Text style={styles.share}>{share}%</Text>
            </Text>
            <ProgressBar progress={share} color={color} barSize={6} />
          </View>
        ))}
      </View>
    </Pressable>
  );
};

/**
 * The title takes the free width in the head, which pushes the count and the arrow to the end. The
 * two bars have equal flex and so share the width evenly.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 14,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { opacity: 0.6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  text: { ...Look.type.hint, color: Look.color.hint },
  share: { fontWeight: 'bold', color: Look.color.text },
  bars: { flexDirection: 'row', gap: 16 },
  bar: { flex: 1, gap: 4 },
});
