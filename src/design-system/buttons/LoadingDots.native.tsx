/*
 * Animates the loading dots with a single looping value, from which each dot reads its own
 * opacity, so they cannot drift apart. Measures and timing come from loadingDotStyles.
 */
import { useEffect } from 'react';
import { Animated, Easing, View } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { DIMMED, DOTS, dotStyles, getDotStyle, type LoadingDotsProps, ROUND } from './loadingDotStyles';

/** Three dots that light up one after the other. */
export const LoadingDots = ({ size, color, style }: LoadingDotsProps) => {
  const progress = useAnimationValue(0);
  // The value runs from 0 to 3 in 900 ms, so each dot has its peak 300 ms after the one before.
  // Stopping on unmount ends a loop that would otherwise run on.
  useEffect(() => {
    const flow = Animated.loop(
      Animated.timing(progress, {
        toValue: DOTS.length,
        duration: ROUND,
        easing: Easing.linear,
        useNativeDriver: canUseNativeDriver,
      }),
    );
    flow.start();
    return () => flow.stop();
  }, [progress]);

  return (
    <View style={[dotStyles.row, { width: size, height: size }, style]}>
      {DOTS.map((dot) => (
        <Animated.View
          key={dot}
          style={[
            getDotStyle(size, color),
            {
              opacity: progress.interpolate({
                inputRange: [0, 1, 2, 3],
                outputRange: [0, 1, 2, 3].map((moment) => (moment % DOTS.length === dot ? 1 : DIMMED)),
              }),
            },
          ]}
        />
      ))}
    </View>
  );
};
