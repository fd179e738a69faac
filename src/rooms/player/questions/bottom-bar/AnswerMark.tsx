/*
 * Draws the animated sign for a right or wrong answer. A single value runs evenly from 0 to 1, and
 * each part of the drawing reads its own stretch of it, so the parts can't drift apart. The
 * stretches come from one of two scores, picked by the result.
 */
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';

interface AnswerMarkProps {
  readonly isCorrect: boolean;
  readonly size: number;
}

/** When each part of the drawing moves, as shares of the whole. */
interface Score {
  /**
   * Milliseconds.
   */
  readonly duration: number;
  readonly disc: readonly [number, number];
  readonly sign: readonly [number, number];
  readonly halo: readonly [number, number];
}

/**
 * As times: the disc grows from about 174 to 651 ms, the sign appears from about 543 to 911 ms,
 * and the halo runs from 651 to about 2062 ms.
 */
const RIGHT: Score = { duration: 2170, disc: [0.08, 0.3], sign: [0.25, 0.42], halo: [0.3, 0.95] };
/**
 * The sign waits for the whole disc here, both meeting at 400 ms. The halo runs from 1360 to 1840
 * ms.
 */
const WRONG: Score = { duration: 2000, disc: [0.05, 0.2], sign: [0.2, 0.4], halo: [0.68, 0.92] };

/** A disc that grows, a sign drawn on it, and a ring of the same colour that spreads and fades. */
export const AnswerMark = ({ isCorrect, size }: AnswerMarkProps) => {
  const progress = useAnimationValue(0);
  const { duration, disc, sign, halo } = isCorrect ? RIGHT : WRONG;
  // The drawing starts over when the duration changes, and that is how a changed result restarts
  // it: the two scores need different durations for this. The easing has to stay linear, or the
  // shares would no longer be shares of the time.
  useEffect(() => {
    progress.setValue(0);
    const drawing = timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      useNativeDriver: canUseNativeDriver,
    });
    drawing.start();
    return () => drawing.stop();
  }, [progress, duration]);

  // Outside its stretch a part holds its first or last value. Without the clamp the disc of a
  // right answer would go on growing to about four times its size by the end.
  const during = ([start, end]: readonly [number, number], from: number, to: number) =>
    progress.interpolate({ inputRange: [start, end], outputRange: [from, to], extrapolate: 'clamp' });
  const Icon = isCorrect ? CheckIcon : XIcon;
  const color = isCorrect ? colors.success.dark : colors.error.normal;
  const layer = [styles.layer, { borderRadius: size / 2 }];
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Animated.View
        style={[
          layer,
          {
            backgroundColor: color,
            opacity: during(halo, 0.4, 0),
            transform: [{ scale: during(halo, 0.8, 1.5) }],
          },
        ]}
      />
      <Animated.View style={[layer, { backgroundColor: color, transform: [{ scale: during(disc, 0, 1) }] }]}>
        <Animated.View style={{ opacity: during(sign, 0, 1), transform: [{ scale: during(sign, 0.3, 1) }] }}>
          <Icon size={size * 0.68} color="white" />
        </Animated.View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
