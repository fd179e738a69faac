/*
 * Draws one participant as a row: rank, picture, name and points. A highlight colour makes the row
 * stand out, and the caller decides who gets it.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { LiveRanking } from '@/core/model/session/live';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LivePicture } from './LivePicture';

interface LiveRankingLineProps {
  readonly line: LiveRanking;
  /** Draws a name that stands out. */
  readonly highlightColor?: string;
  /**
   * Applied after the row's own style, so it can override the height, the border or the
   * background.
   */
  readonly style?: StyleProp<ViewStyle>;
}

export const LiveRankingLine = ({ line, highlightColor, style }: LiveRankingLineProps) => {
  const t = useTranslate();
  // A participant without a score is shown with 0 points.
  const score = line.score ?? 0;
  // The colour has two effects: the name takes it and turns bold, while the points just turn bold
  // and keep their own colour.
  const strong = highlightColor ? styles.strong : undefined;
  return (
    <View style={[styles.line, style]}>
      <Text style={styles.rank}>{line.rank}</Text>
      <LivePicture line={line} size={38} />
      <Text
        numberOfLines={2}
        style={[styles.name, strong, highlightColor ? { color: highlightColor } : null]}
      >
        {line.userName}
      </Text>
      <Text style={[styles.points, strong]}>{`${score} ${t('global-user:point', { count: score })}`}</Text>
    </View>
  );
};

/**
 * The name has flex 1 and takes what the rank, picture and points leave; after two lines it is
 * cut. The fixed width of the rank keeps pictures aligned between rows with one and two digits. 54
 * is a minimum, so larger text can make a row grow.
 */
const styles = StyleSheet.create({
  line: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderColor: Look.color.softLine,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  rank: { width: 24, ...Look.type.text, fontWeight: '600', textAlign: 'center', color: Look.color.text },
  name: { flex: 1, ...Look.type.text, color: Look.color.text },
  strong: { fontWeight: 'bold' },
  points: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: Look.corner.field,
    overflow: 'hidden',
    ...Look.type.hint,
    fontWeight: '500',
    color: Look.color.text,
    backgroundColor: Look.color.softLine,
  },
});
