/*
 * Draws up to two round icons and a total for the reactions to a tip. The counts come from a
 * selector that combines the store with the tip, not from the tip alone, and a tip without
 * reactions renders nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TvlLikeUpIcon } from '@/design-system/icons/product/TvlLikeUpIcon';
import { TvlUsefullIcon } from '@/design-system/icons/product/TvlUsefullIcon';
import type { Tip } from '@/model/records/tips';
import { getAccurateTipsMetrics } from '@/model/tip/activity';
import { formatNumberWithUnits } from '@/store/helpers/numberHelpers';
import { useAppSelector } from '@/store/hooks';

/**
 * The key serves as React's key, so a bubble keeps its identity when the order flips.
 */
const LIKE = { key: 'like', Icon: TvlLikeUpIcon, color: '#189fbe' } as const;
const USEFUL = { key: 'useful', Icon: TvlUsefullIcon, color: '#0fb781' } as const;

/** How many said something of a tip, the more frequent mood in front. */
export const TipMetricsLine = ({ tip }: { readonly tip: Tip }) => {
  const { likes, usefulls } = useAppSelector((state) => getAccurateTipsMetrics(state, tip));
  // A mood nobody chose gets no bubble. With 3 likes and 5 usefuls the list starts as like,
  // useful.
  const bubbles = [...(likes > 0 ? [LIKE] : []), ...(usefulls > 0 ? [USEFUL] : [])];
  // Now 3 < 5 turns it into useful, like, with 8 as the count. A tie keeps the like in front.
  if (likes < usefulls) bubbles.reverse();
  if (!bubbles.length) return null;
  return (
    <View style={styles.row}>
      {bubbles.map(({ key, Icon, color }, index) => (
        <View
          key={key}
          style={[styles.bubble, { backgroundColor: color, zIndex: -index }, index > 0 && styles.behind]}
        >
          <Icon size={11} color="white" />
        </View>
      ))}
      <Text style={styles.count}>{formatNumberWithUnits({ num: likes + usefulls })}</Text>
    </View>
  );
};

/**
 * The second bubble starts 5 before the first one ends, so a pair is 20 + 20 - 5 = 35 wide. The
 * negative zIndex puts it beneath the first.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', zIndex: 0 },
  bubble: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 10,
  },
  behind: { marginStart: -5 },
  count: { marginStart: 3, fontSize: 12, fontWeight: 'bold', color: '#3b3657' },
});
