/*
 * Draws a bar near the lower edge of its container with one segment for each film, as wide as its
 * share of a fixed full length. The last segment has the main colour, the others a faint one.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Ms } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';

/**
 * The length that fills the bar: a film of 25,000 ms takes 25% of it, and what goes beyond the end
 * is clipped.
 */
const FULL: Ms = 100_000;

/** How long the films are that were recorded, and the one that is being recorded. */
export const SequenceBar = ({
  durations,
  elapsed,
}: {
  readonly durations: readonly Ms[];
  readonly elapsed: Ms;
}) => {
  const mainColor = useAppSelector(getMainColor);
  // With an elapsed time of 0 nothing is added, and the last recorded film gets the main colour.
  const all = elapsed ? [...durations, elapsed] : durations;
  return (
    <View style={styles.bar}>
      {all.map((duration, index) => (
        // Films are added and taken away at the end alone.
        <View
          key={String(index)}
          style={[
            styles.film,
            { width: `${(100 * duration) / FULL}%` },
            index === all.length - 1 && { backgroundColor: mainColor },
          ]}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: '2%',
    left: '3%',
    right: '3%',
    height: 8,
    flexDirection: 'row',
    gap: 1,
    borderRadius: Look.corner.round,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
    pointerEvents: 'none',
  },
  film: { height: '100%', backgroundColor: Look.color.faint },
});
