/*
 * Plays the opening of a battle once on mount. One linear value from 0 to 1 is the clock, and the
 * opacity, shift, turn and scale of the three drawings are read from it at fixed shares of the
 * time.
 */
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { type SceneColors, Spark, Sword } from './drawings';

const DURATION = 900;

/** Two swords swing in from the sides and cross; a spark flies where they meet. */
export const CrossedSwords = ({ size, colors }: { readonly size: number; readonly colors: SceneColors }) => {
  const progress = useAnimationValue(0);
  useEffect(() => {
    const swing = timing(progress, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.linear,
      useNativeDriver: canUseNativeDriver,
      isInteraction: false,
    });
    swing.start();
    return () => swing.stop();
  }, [progress]);

  // Clamping holds a value at its ends. Without it the opacity would go on rising past 1 after a
  // quarter of the time.
  const follow = <Value extends number | string>(inputRange: number[], outputRange: Value[]) =>
    progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  const opacity = follow([0, 0.25], [0, 1]);
  // For side 1 and size 200, a sword starts 120 to the right at 100 degrees, meets the other at 0
  // and 38 degrees after 450 ms, springs back to 12 and 50 degrees, and rests at 0 and 45. Side -1
  // mirrors this. The shift stands before the turn, so it runs along the horizontal.
  const getSwing = (side: 1 | -1) => [
    { translateX: follow([0, 0.5, 0.65, 1], [side * size * 0.6, 0, side * size * 0.06, 0]) },
    {
      rotate: follow(
        [0, 0.5, 0.65, 1],
        [`${side * 100}deg`, `${side * 38}deg`, `${side * 50}deg`, `${side * 45}deg`],
      ),
    },
  ];
  // The spark comes first and so lies under the swords.
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Animated.View
        style={[
          styles.layer,
          {
            opacity: follow([0.45, 0.5, 0.9], [0, 1, 0]),
            transform: [{ scale: follow([0.45, 0.9], [0.3, 1.1]) }],
          },
        ]}
      >
        <Spark size={size} colors={colors} />
      </Animated.View>
      {([1, -1] as const).map((side) => (
        <Animated.View key={side} style={[styles.layer, { opacity, transform: getSwing(side) }]}>
          <Sword size={size} colors={colors} />
        </Animated.View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill });
