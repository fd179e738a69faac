/*
 * Shows the lines it is given on a golden board under a heading, in the order in which they
 * arrive. It neither sorts nor shortens them, so the caller picks who belongs to the best.
 */
import { StyleSheet, Text, View } from 'react-native';
import { createElevationStyle } from '@/common/page/elevation';
import type { LiveRanking } from '@/core/model/session/live';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LiveRankingLine } from './LiveRankingLine';

/** The best of a session that is over. */
export const LiveRankingTop = ({ lines }: { readonly lines: readonly LiveRanking[] }) => {
  const t = useTranslate();
  // An empty ranking leaves out the whole board with its heading; the hook above has to run first
  // in either case.
  if (!lines.length) return null;
  return (
    <View style={styles.board}>
      <Text role="heading" aria-level={3} style={styles.title}>
        {t('global-user:live.ranking.title')}
      </Text>
      {lines.map((line, index) => (
        <LiveRankingLine key={line.userId ?? String(index)} line={line} highlightColor="black" />
      ))}
    </View>
  );
};

/**
 * The board takes the full width up to 560. Rows get black as highlight colour, which makes every
 * name bold rather than marking one person.
 */
const styles = StyleSheet.create({
  board: {
    width: '100%',
    maxWidth: 560,
    gap: 6,
    padding: 16,
    borderWidth: 2,
    borderColor: Look.color.gold,
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.softGold,
    ...createElevationStyle(2),
  },
  title: {
    marginBottom: 6,
    ...Look.type.title,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.goldText,
  },
});
