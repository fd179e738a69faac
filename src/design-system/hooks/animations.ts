/*
 * Turns a boolean trigger into animated styles. One shared hook drives a progress number between 0
 * and 1, and the exported hooks map it to a background colour, an opacity or a scale, with `from`
 * at rest and `to` while the trigger holds.
 */
import { useEffect } from 'react';
import { type Animated, Platform } from 'react-native';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from './useAnimationValue';

export const canUseNativeDriver = Platform.OS !== 'web';

interface Timing {
  readonly duration?: number;
  readonly delay?: number;
}

interface Transition {
  readonly trigger: boolean;
  readonly duration?: number;
  /** On the way to the end, and back. */
  readonly inAnimationParams?: Timing;
  readonly outAnimationParams?: Timing;
}

/** Moves to 1 while the trigger holds, and back to 0. */
const useTransition = (
  { trigger, duration: usualDuration = 200, inAnimationParams, outAnimationParams }: Transition,
  useNativeDriver = canUseNativeDriver,
): Animated.Value => {
  // Starts at the trigger's own end, so a component that mounts with it set doesn't animate in.
  const progress = useAnimationValue(trigger ? 1 : 0);
  // Each direction falls back by itself: with a duration of 200 and only `inAnimationParams: {
  // delay: 100 }`, the way in waits 100 and takes 200, the way back takes 200 at once.
  const { duration = usualDuration, delay = 0 } = (trigger ? inAnimationParams : outAnimationParams) ?? {};
  useEffect(() => {
    const animation = timing(progress, {
      toValue: trigger ? 1 : 0,
      duration,
      delay,
      useNativeDriver,
    });
    animation.start();
    // A trigger that flips midway stops the old run, and the next one goes on from the value
    // reached.
    return () => animation.stop();
  }, [progress, trigger, duration, delay, useNativeDriver]);
  return progress;
};

/** Colours can't run on the native driver. */
export const useBackgroundAnimation = ({
  from,
  to,
  ...transition
}: Transition & { readonly from: string; readonly to: string }) => {
  const progress = useTransition(transition, false);
  return { backgroundColor: progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) };
};

interface Range extends Transition {
  readonly from?: number;
  readonly to?: number;
}

export const useOpacityAnimation = ({ from = 0, to = 1, ...transition }: Range) => {
  const progress = useTransition(transition);
  return { opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) };
};

export const useScaleAnimation = ({ from = 1, to = 1.08, ...transition }: Range) => {
  const progress = useTransition(transition);
  // With the defaults, a progress of 0.5 gives a scale of 1.04.
  return { transform: [{ scale: progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }] };
};
