import { Animated } from 'react-native';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';

// For everything that moves, grows or fades on its way: people who get dizzy from it see the end at once. Clocks and
// signs of waiting use the platform's own animations, because their motion is what they say.

type Move<Config> = (value: Animated.Value, config: Config) => Animated.CompositeAnimation;

export const timing: Move<Animated.TimingAnimationConfig> = (value, config) =>
  Animated.timing(value, isMotionReduced() ? { ...config, duration: 0 } : config);

export const spring: Move<Animated.SpringAnimationConfig & { readonly toValue: number }> = (
  value,
  config,
) => {
  if (!isMotionReduced()) return Animated.spring(value, config);
  const { toValue, delay, useNativeDriver } = config;
  return Animated.timing(value, { toValue, delay, useNativeDriver, duration: 0 });
};
