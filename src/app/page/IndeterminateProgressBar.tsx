/*
 * Animates two bars across a thin track for as long as the component is mounted. One progress
 * value loops from 0 to 1, and both bars take their shift and their stretch from it through the
 * keyframe tables, so they cannot drift apart. The measured width of the track turns the relative
 * distances of the tables into pixels.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { alpha } from '@/design-system/design/colorRules';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { isBrowserBuild } from '@/platform/isBrowserBuild';

interface IndeterminateProgressBarProps {
  readonly color: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly animationDuration?: number;
}

/** Where each bar is along the cycle: distances are in widths of the track. */
const BARS = [
  { move: { 0: 0, 0.15: 0, 0.5: 0.59, 0.8: 2 }, scale: { 0: 0.07, 0.2: 0.07, 0.6: 0.7, 0.8: 0.07 } },
  {
    move: { 0: 0, 0.6: 0, 0.675: 0.38, 0.78: 0.84, 1: 1.6 },
    scale: { 0: 0.08, 0.6: 0.08, 0.69: 0.45, 0.82: 0.72, 1: 0.08 },
  },
] as const;

/**
 * An input range must rise, but object keys come back as strings with the whole numbers first: the
 * second bar's `move` gives 0, 1, 0.6, 0.675, 0.78. Hence the conversion and the sort. `unit`
 * scales the outputs only: with a width of 300, the point 0.5: 0.59 becomes 177 at 0.5.
 */
const interpolate = (progress: Animated.Value, points: Readonly<Record<number, number>>, unit = 1) => {
  const entries = Object.entries(points).map(([at, value]) => [Number(at), value * unit] as const);
  entries.sort(([one], [other]) => one - other);
  return progress.interpolate({
    inputRange: entries.map(([at]) => at),
    outputRange: entries.map(([, value]) => value),
  });
};

/** Something is being loaded, nobody knows how long. */
export const IndeterminateProgressBar = memo(
  ({ color, style, animationDuration = isBrowserBuild ? 5000 : 3600 }: IndeterminateProgressBarProps) => {
    // Zero until the first layout, and no bar is drawn before that: its place and its shift both
    // depend on the width.
    const [width, setWidth] = useState(0);
    const progress = useAnimationValue(0);

    useEffect(() => {
      const cycle = Animated.loop(
        Animated.timing(progress, {
          toValue: 1,
          duration: animationDuration,
          easing: Easing.inOut(Easing.ease),
          useNativeDriver: canUseNativeDriver,
          // It never ends: work that waits for the screen to rest must not wait for it.
          isInteraction: false,
        }),
      );
      cycle.start();
      // Also runs when the duration changes, so that two loops never drive the same value.
      return () => cycle.stop();
    }, [progress, animationDuration]);

    // Bars rest just left of the track, where `overflow: 'hidden'` cuts them off: with a width of
    // 300 they start at -303.
    return (
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.track, { backgroundColor: alpha(color, 0.16) }, style]}
      >
        {width > 0 &&
          BARS.map(({ move, scale }, index) => (
            <Animated.View
              // biome-ignore lint/suspicious/noArrayIndexKey: the two bars never change places.
              key={index}
              style={[
                styles.bar,
                { width, left: -1.01 * width, backgroundColor: color },
                {
                  transform: [
                    { translateX: interpolate(progress, move, width) },
                    { scaleX: interpolate(progress, scale) },
                  ],
                },
              ]}
            />
          ))}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  track: { width: '100%', height: 1.75, overflow: 'hidden' },
  bar: { position: 'absolute', top: 0, bottom: 0 },
});
