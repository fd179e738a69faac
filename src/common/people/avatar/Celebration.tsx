/*
 * Lets 36 coloured pieces fall and turn once across the layer, all driven by one value that runs
 * evenly from 0 to 1. Colour, place, delay and turns of a piece are fixed when the module loads;
 * only the distances follow the window's size.
 */
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';

const COLORS = Look.confetti;
/**
 * Neither 37 nor 53 shares a factor with 100, so no two pieces get the same place or the same
 * start. Piece 3 has 0.11 across, a start of 0.59 and 5 turns.
 */
const PIECES = Array.from({ length: 36 }, (_, index) => ({
  key: index,
  color: COLORS[index % COLORS.length],
  // Spread without an order that the eye could find.
  across: ((index * 37) % 100) / 100,
  start: ((index * 53) % 100) / 100,
  turns: 2 + (index % 4),
}));

/** Paper that rains down once. It is in nobody's way. */
export const Celebration = ({ duration }: { readonly duration: number }) => {
  const { width, height } = useWindowDimensions();
  const progress = useAnimationValue(0);
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      useNativeDriver: canUseNativeDriver,
    });
    animation.start();
    return () => animation.stop();
  }, [duration, progress]);
  // A larger start begins higher up but falls just as far. In a window 800 high, a start of 0 goes
  // from -20 to 1620 and one of 0.5 from -420 to 1220, both 1640 long. So all fall equally fast,
  // begin above the window and end below it.
  return (
    <View aria-hidden style={styles.layer}>
      {PIECES.map(({ key, color, across, start, turns }) => (
        <Animated.View
          key={key}
          style={[
            styles.piece,
            {
              left: across * width,
              backgroundColor: color,
              transform: [
                {
                  translateY: progress.interpolate({
                    inputRange: [0, 1],
                    outputRange: [-20 - start * height, height * (2 - start) + 20],
                  }),
                },
                {
                  rotate: progress.interpolate({
                    inputRange: [0, 1],
                    outputRange: ['0deg', `${turns * 360}deg`],
                  }),
                },
              ],
            },
          ]}
        />
      ))}
    </View>
  );
};

/**
 * Presses pass through the layer to what lies beneath.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 30, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0, width: 9, height: 15, borderRadius: Look.corner.round },
});
