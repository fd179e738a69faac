/*
 * Draws two discs that grow from the middle and fade, half a wave apart, for as long as they are
 * mounted. Each disc runs its own progress from 0 to 1, and both its scale and its opacity are
 * derived from that.
 */
import { useEffect } from 'react';
import { Animated, Easing, View } from 'react-native';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';
import { type RippleProps, rippleStyles, STRONGEST, WAVE } from './rippleMotion';

const Disc = ({ size, color, delay }: RippleProps & { readonly delay: number }) => {
  const progress = useAnimationValue(0);
  useEffect(() => {
    if (isMotionReduced()) {
      // Halfway stands for a still picture: half the size, at the strongest opacity.
      progress.setValue(0.5);
      return undefined;
    }
    // The delay stands outside the loop, so it is waited for once and the discs keep their
    // distance. Until then progress is 0 and the disc can't be seen.
    const waves = Animated.sequence([
      Animated.delay(delay),
      Animated.loop(
        Animated.timing(progress, {
          toValue: 1,
          duration: WAVE,
          easing: Easing.linear,
          useNativeDriver: true,
          // It never ends: work that waits for the screen to rest must not wait for it.
          isInteraction: false,
        }),
      ),
    ]);
    waves.start();
    return () => waves.stop();
  }, [progress, delay]);
  // At progress 0.25 the opacity is half of STRONGEST, 0.2; at 1 it is 0, which hides the jump
  // back to the start.
  const opacity = progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, STRONGEST, 0] });
  return (
    <Animated.View
      style={[
        rippleStyles.disc,
        { borderRadius: size / 2, backgroundColor: color, opacity, transform: [{ scale: progress }] },
      ]}
    />
  );
};

/** Somebody is awaited, or something is on now. */
export const Ripple = ({ size, color }: RippleProps) => (
  <View aria-hidden style={{ width: size, height: size }}>
    {[0, WAVE / 2].map((delay) => (
      <Disc key={delay} size={size} color={color} delay={delay} />
    ))}
  </View>
);
