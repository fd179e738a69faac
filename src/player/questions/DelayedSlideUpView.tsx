/*
 * Fades its children in while lifting them 60 points into place, after a delay. One progress value
 * from 0 to 1 drives both opacity and offset. Neither affects layout, so the box takes up its full
 * height from the first frame and a scroll view can already reach its end.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { CAPSULE_MEDIUM_QUESTION_WIDTH } from '@/player/stack/capsuleLayout';

interface DelayedSlideUpViewProps {
  readonly delay?: number;
  readonly duration?: number;
  readonly children: ReactNode;
}

/** Rises into its place a moment after it is there. */
export const DelayedSlideUpView = ({ delay = 300, duration = 450, children }: DelayedSlideUpViewProps) => {
  const progress = useAnimationValue(0);
  // Starts on mount, and again from the current progress if the timing changes. The cleanup stops
  // an animation that is still waiting or running.
  useEffect(() => {
    const rise = Animated.timing(progress, {
      toValue: 1,
      delay,
      duration,
      easing: easings.snapEase,
      useNativeDriver: canUseNativeDriver,
    });
    rise.start();
    return () => rise.stop();
  }, [progress, delay, duration]);
  // At progress 0.5 the box is half opaque and 30 points below its place.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [60, 0] });
  return (
    <Animated.View style={[styles.box, { opacity: progress, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ box: { width: '100%', maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH } });
