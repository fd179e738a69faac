/*
 * Draws five concentric discs in shades of one colour, from the largest and lightest to the
 * smallest on top. A single animated value scales all but the first, so they swell together, and
 * the effect that drives it stops it on unmount.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { highContrastColorCalc } from '@/design-system/design/colorRules';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';

/** Share of the square, and how light the organisation's colour is there. The first one stands still. */
const DISCS = [
  { share: 100, luminance: 0.95 },
  { share: 80, luminance: 0.9 },
  { share: 65, luminance: 0.85 },
  { share: 45, luminance: 0.8 },
  { share: 30, luminance: 0.75 },
] as const;

/** Discs around one middle. They breathe twice: what goes on moving keeps people from reading. */
export const AnimatedPulse = ({ mainColor }: { readonly mainColor: string }) => {
  // At the peak of 1.1 the 80% disc reaches 88%, still within the 100% one that does not move.
  const scale = useAnimationValue(1);
  useEffect(() => {
    // With reduced motion the value stays at 1, and the discs are drawn at their plain sizes.
    if (isMotionReduced()) return undefined;
    const move = (toValue: number, duration: number) =>
      Animated.timing(scale, {
        toValue,
        duration,
        useNativeDriver: canUseNativeDriver,
        isInteraction: false,
      });
    // One round takes 1200 + 300 + 1000 + 300 = 2800 ms, so two end after 5.6 seconds. Each round
    // ends at 1, where the next begins, so there is no jump between them.
    const pulse = Animated.loop(
      Animated.sequence([move(1.1, 1200), Animated.delay(300), move(1, 1000), Animated.delay(300)]),
      { iterations: 2 },
    );
    pulse.start();
    return () => pulse.stop();
  }, [scale]);
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      {DISCS.map(({ share, luminance }, index) => (
        <View key={share} style={styles.layer}>
          <Animated.View
            style={[
              styles.disc,
              {
                width: `${share}%`,
                height: `${share}%`,
                backgroundColor: highContrastColorCalc(mainColor, luminance),
              },
              index > 0 && { transform: [{ scale }] },
            ]}
          />
        </View>
      ))}
    </View>
  );
};

/**
 * Each disc has a full-size layer of its own, which centres it; in one shared layer they would
 * stand below each other.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: { borderRadius: 500 },
});
