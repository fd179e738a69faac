import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { LiveRanking } from '@/core/model/session/live';
import { useTranslate } from '@/i18n/useTranslate';
import { LivePicture } from './LivePicture';

interface LiveRankingLineProps {
  readonly line: LiveRanking;
  /** Draws a name that stands out. */
  readonly highlightColor?: string;
  readonly style?: StyleProp<ViewStyle>;
}

export const LiveRankingLine = ({ line, highlightColor, style }: LiveRankingLineProps) => {
  const t = useTranslate();
  const score = line.score ?? 0;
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

const styles = StyleSheet.create({
  line: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderColor: '#ebe8e5',
    borderRadius: 27,
    backgroundColor: 'white',
  },
  rank: { width: 24, fontSize: 16, fontWeight: '600', textAlign: 'center', color: '#272241' },
  name: { flex: 1, fontSize: 15, lineHeight: 20, color: '#272241' },
  strong: { fontWeight: 'bold' },
  points: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '500',
    color: '#272241',
    backgroundColor: '#ebe8e5',
  },
});
