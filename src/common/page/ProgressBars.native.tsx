import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { BAR_MOTIONS, type ProgressBarsProps } from './progressBarMotion';

/** The bars run on the phone's own animation driver, also while the app is busy. */
export const ProgressBars = ({ color, duration = 3600 }: ProgressBarsProps) => {
  const [width, setWidth] = useState(0);
  const progress = useAnimationValue(0);

  useEffect(() => {
    const cycle = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: true,
        // It never ends: work that waits for the screen to rest must not wait for it.
        isInteraction: false,
      }),
    );
    cycle.start();
    return () => cycle.stop();
  }, [progress, duration]);

  return (
    <View style={styles.bars} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 &&
        BAR_MOTIONS.map(({ distance, scale }, index) => (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: the two bars never change places.
            key={index}
            style={[
              styles.bar,
              { width, left: -1.01 * width, backgroundColor: color },
              {
                transform: [
                  {
                    translateX: progress.interpolate({
                      inputRange: distance.map(([at]) => at),
                      outputRange: distance.map(([, value]) => value * width),
                    }),
                  },
                  {
                    scaleX: progress.interpolate({
                      inputRange: scale.map(([at]) => at),
                      outputRange: scale.map(([, value]) => value),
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

const styles = StyleSheet.create({
  bars: { ...StyleSheet.absoluteFill },
  bar: { position: 'absolute', top: 0, bottom: 0 },
});
