/*
 * Throws 42 pieces of paper over a square once, in three seconds. The random values of a piece are
 * drawn at the first render, and a shared linear clock then moves them through interpolations.
 * With reduced motion nothing is drawn and the clock does not start.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';

const DURATION = 3000;
const PIECES = 42;
const COLORS = Look.confetti;

interface Piece {
  readonly color: string;
  /** Shares of the square. */
  readonly x: number;
  /**
   * Sideways way over the whole flight, from -0.55 to 0.55; negative goes left.
   */
  readonly drift: number;
  /**
   * Height of the climb above the middle, from 0.25 to 0.7.
   */
  readonly rise: number;
  /**
   * Degrees and not full turns, from 180 to 900.
   */
  readonly turns: number;
  /** Share of the time after which the piece flies. */
  readonly start: number;
}

/**
 * The colours are dealt out in turn by index, and the rest is random. A start below 0.19 lets the
 * last piece leave within 570 ms.
 */
const createPiece = (index: number): Piece => ({
  color: COLORS[index % COLORS.length] ?? COLORS[0],
  x: 0.35 + Math.random() * 0.3,
  drift: (Math.random() - 0.5) * 1.1,
  rise: 0.25 + Math.random() * 0.45,
  turns: 180 + Math.random() * 720,
  start: Math.random() * 0.19,
});

/** Pieces of paper fly up from the middle and fall. */
export const VictoryConfetti = ({ size }: { readonly size: number }) => {
  // Kept in state, because new random values on a later render would make the pieces jump in
  // mid-flight.
  const [pieces] = useState(() => Array.from({ length: PIECES }, (_, index) => createPiece(index)));
  const progress = useAnimationValue(0);
  const isStill = isMotionReduced();
  useEffect(() => {
    if (isStill) return undefined;
    const flight = Animated.timing(progress, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.linear,
      useNativeDriver: canUseNativeDriver,
      isInteraction: false,
    });
    flight.start();
    return () => flight.stop();
  }, [progress, isStill]);
  // This return has to stay below the hooks, which must run in the same order whatever the
  // setting.
  if (isStill) return null;

  return (
    <View aria-hidden style={styles.layer}>
      {pieces.map(({ color, x, drift, rise, turns, start }, index) => {
        // The climb takes a quarter of the time. With start 0.1, rise 0.5 and size 400, a piece
        // leaves at 300 ms, is 200 above the middle at 1050 ms and ends 200 below it, at the lower
        // edge.
        const top = start + 0.25;
        // Clamping keeps a piece in its place and invisible until its start.
        const follow = <Value extends number | string>(inputRange: number[], outputRange: Value[]) =>
          progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
        return (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces never change places
            key={index}
            style={[
              styles.piece,
              { left: x * size, top: size / 2, backgroundColor: color },
              {
                opacity: follow([start, start + 0.02, 0.8, 1], [0, 1, 1, 0]),
                transform: [
                  { translateX: follow([start, 1], [0, drift * size]) },
                  { translateY: follow([start, top, 1], [0, -rise * size, size * 0.5]) },
                  { rotate: follow([start, 1], ['0deg', `${turns}deg`]) },
                ],
              },
            ]}
          />
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  piece: { position: 'absolute', width: 8, height: 14, borderRadius: Look.corner.round },
});
