/*
 * Draws a bar and a text from values that the caller has worked out. It keeps no time of its own
 * and moves when it is rendered with new ones.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';

interface TimeLeftBarProps {
  readonly text: string;
  readonly secondsLeft: number;
  /** How much of the time has gone, from 0 to 1. */
  readonly elapsedShare: number;
}

/**
 * The change includes the limit: at 11 seconds the bar and the text have the main color, at 10 the
 * danger color.
 */
const LAST_SECONDS = 10;

/** A clock that fills from the left, with the time that is left beside it. */
export const TimeLeftBar = ({ text, secondsLeft, elapsedShare }: TimeLeftBarProps) => {
  const mainColor = useAppSelector(getMainColor);
  const color = secondsLeft <= LAST_SECONDS ? Look.color.danger : mainColor;
  // A share of 0.25 gives 25%, 1.2 stays at 100% and -0.1 at 0%. NaN would pass through min and
  // max, so it is turned into 0 first.
  const width = `${Math.min(1, Math.max(0, elapsedShare || 0)) * 100}%` as const;
  return (
    <View role="timer" style={styles.row}>
      <View style={styles.track}>
        <View style={[styles.fill, { width, backgroundColor: color }]} />
      </View>
      <Text style={[styles.text, { color }]}>{text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: Look.color.surface,
  },
  track: {
    flex: 1,
    height: 4,
    overflow: 'hidden',
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.softLine,
  },
  fill: { height: '100%', borderRadius: Look.corner.round },
  text: { ...Look.type.hint, fontWeight: 'bold', fontVariant: ['tabular-nums'] },
});
