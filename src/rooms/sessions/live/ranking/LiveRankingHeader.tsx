/*
 * Draws the title of a ranking and its podium of up to three participants. The header sorts its
 * input by position into three columns, and PodiumPlace draws one person with a ringed picture, a
 * rank badge, a name and the points. Colour and size follow the rank stored in the line, while the
 * column follows the position in the array, so the two have to agree.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import type { LiveRanking } from '@/core/model/session/live';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LivePicture } from './LivePicture';

/**
 * Looked up by rank, not by position, so people who share a rank share a colour. Third place has
 * no entry and gets the colour below.
 */
const MEDALS: Readonly<Record<number, string>> = { 1: Look.kind.ochre, 2: Look.color.hint };
const OTHER_MEDAL = Look.kind.green;
/**
 * Used both as the border's width and for the picture's size, which keeps the picture exactly
 * inside the ring.
 */
const RING = 4;

const PodiumPlace = ({ line }: { readonly line: LiveRanking }) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const isFirst = line.rank === 1;
  // First place measures 110 on a large screen and 90 on a phone, the others 90 and 76. The
  // picture loses the ring on both sides: 110 - 2 * 4 = 102.
  const size = isFirst ? (isLarge ? 110 : 90) : isLarge ? 90 : 76;
  // A missing rank becomes 0, which is not in the table, and so ends in the same colour as third
  // place.
  const color = MEDALS[line.rank ?? 0] ?? OTHER_MEDAL;
  // No score is shown as 0; the number is also the count by which the translation can pick
  // singular or plural.
  const score = line.score ?? 0;
  return (
    <>
      <View style={[styles.ring, { width: size, height: size, borderRadius: size / 2, borderColor: color }]}>
        <LivePicture line={line} size={size - 2 * RING} />
        <View style={[styles.badge, { backgroundColor: color }]}>
          <Text style={styles.rank}>{line.rank}</Text>
        </View>
      </View>
      <Text numberOfLines={2} style={[styles.name, isFirst && styles.firstName]}>
        {line.userName}
      </Text>
      <Text
        style={[
          styles.points,
          isFirst ? { color: mainColorText, backgroundColor: mainColor, borderColor: mainColor } : null,
        ]}
      >
        {`${score} ${t('global-user:point', { count: score })}`}
      </Text>
    </>
  );
};

interface LiveRankingHeaderProps {
  /** The first three. */
  readonly podium: readonly LiveRanking[];
  /**
   * Changes the title and nothing else.
   */
  readonly isFinalRanking: boolean;
}

export const LiveRankingHeader = ({ podium, isFinalRanking }: LiveRankingHeaderProps) => {
  const t = useTranslate();
  // Places beyond the length of the array are undefined, and their columns stay empty.
  const [first, second, third] = podium;
  // Drawn as second, first, third, so that the winner stands in the middle. The three columns are
  // rendered even when empty: with a single participant, the first still keeps to the centre
  // instead of sliding to the left.
  return (
    <View style={styles.header}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {t(`global-user:${isFinalRanking ? 'liveFinalRankingTitle' : 'liveRankingTitle'}`)}
      </Text>
      <View style={styles.podium}>
        <View style={[styles.place, styles.lower]}>{second && <PodiumPlace line={second} />}</View>
        <View style={styles.place}>{first && <PodiumPlace line={first} />}</View>
        <View style={[styles.place, styles.lower]}>{third && <PodiumPlace line={third} />}</View>
      </View>
    </View>
  );
};

/**
 * Each column takes a third of the width, and "lower" pushes the outer two down by 32 to make the
 * steps. The badge is absolute with a negative bottom, so it hangs over the ring's lower edge
 * without taking room from the picture.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 16, paddingBottom: 20 },
  title: { ...Look.type.headline, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  podium: { width: '100%', flexDirection: 'row' },
  place: { width: '33.33%', alignItems: 'center', gap: 8, paddingHorizontal: 4 },
  lower: { marginTop: 32 },
  ring: { alignItems: 'center', justifyContent: 'center', marginBottom: 10, borderWidth: RING },
  badge: {
    position: 'absolute',
    bottom: -15,
    width: 22,
    height: 22,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rank: { ...Look.type.fact, fontWeight: 'bold', color: 'white' },
  name: { ...Look.type.hint, fontWeight: '600', textAlign: 'center', color: Look.color.text },
  firstName: Look.type.text,
  points: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.field,
    overflow: 'hidden',
    ...Look.type.fact,
    fontWeight: 'bold',
    color: Look.color.text,
    backgroundColor: 'white',
  },
});
