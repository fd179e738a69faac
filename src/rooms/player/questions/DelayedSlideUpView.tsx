/*
 * Fades its children in while they rise to their final position. One progress value from 0 to 1
 * drives both effects, and since opacity and transform leave layout alone, the surroundings do not
 * shift.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';

interface DelayedSlideUpViewProps {
  readonly trigger: boolean;
  readonly delay?: number;
  readonly duration?: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/**
 * How far below their place the children start.
 */
const DISTANCE = 24;

/** Keeps the place of its children, and lets them rise into it a moment after the trigger. */
export const DelayedSlideUpView = ({
  trigger,
  delay = 50,
  duration = 200,
  style,
  children,
}: DelayedSlideUpViewProps) => {
  const progress = useAnimationValue(0);
  useEffect(() => {
    // A trigger that goes back to false resets nothing: what has risen stays visible.
    if (!trigger) return;
    timing(progress, {
      toValue: 1,
      delay,
      duration,
      easing: easings.easeInOut,
      useNativeDriver: canUseNativeDriver,
    }).start();
  }, [progress, trigger, delay, duration]);
  // Halfway, at 0.5, the children are 12 below their place and half opaque.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [DISTANCE, 0] });
  return (
    <Animated.View style={[style, { opacity: progress, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};
