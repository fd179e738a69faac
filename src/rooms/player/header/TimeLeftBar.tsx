import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';

interface TimeLeftBarProps {
  readonly text: string;
  /** How much of the time has gone, from 0 to 1. */
  readonly elapsedShare: number;
}

/** A clock that fills from the left. */
export const TimeLeftBar = ({ text, elapsedShare }: TimeLeftBarProps) => (
  <View role="timer" style={styles.track}>
    <View style={[styles.fill, { width: `${Math.min(1, Math.max(0, elapsedShare || 0)) * 100}%` }]} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  track: { minHeight: 24, justifyContent: 'center', backgroundColor: '#5b6068' },
  fill: { position: 'absolute', top: 0, bottom: 0, start: 0, backgroundColor: '#3f7d14' },
  text: { textAlign: 'center', ...Look.type.hint, fontWeight: 'bold', color: 'white' },
});
