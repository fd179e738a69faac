/*
 * Draws the time scale of the film strip: thin marks placed absolutely along a width that comes
 * from the duration, and under the marks of whole seconds their time.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import { Look } from '@/design-system/tokens/look';
import { SECOND, TICK, toWidth } from './strip';

/**
 * 65,000 ms becomes 01:05; parts of a second are dropped.
 */
const formatTime = (time: Ms): string =>
  [time / 60_000, (time / SECOND) % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');

/** A line every fifth of a second, a longer one with its time every second. */
export const Ruler = ({ duration }: { readonly duration: Ms }) => (
  <View aria-hidden style={[styles.ruler, { width: toWidth(duration) }]}>
    {Array.from({ length: Math.round(duration / TICK) + 1 }, (_, tick) => {
      // Counted from the index, with one mark more than there are gaps, so that 0 and a whole end
      // both get one: 1,000 ms gives six marks.
      const time = tick * TICK;
      const isSecond = time % SECOND === 0;
      return (
        <View key={time} style={[styles.tick, isSecond && styles.second, { left: toWidth(time) - 1 }]}>
          {isSecond && <Text style={styles.time}>{formatTime(time)}</Text>}
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  ruler: { height: 40 },
  tick: { position: 'absolute', top: 0, width: 2, height: 10, backgroundColor: Look.color.faint },
  second: { height: 16, backgroundColor: 'white' },
  time: {
    position: 'absolute',
    top: 19,
    left: -24,
    width: 50,
    textAlign: 'center',
    ...Look.type.fact,
    color: 'white',
  },
});
