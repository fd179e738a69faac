/*
 * Makes elements that animate in when mounted and animate out before they are removed. One
 * progress value drives each of them: 1 is the element at rest, 0 is the keyframe of the current
 * animation, and the style is interpolated between the two. Turning `mounted` on renders the
 * element and runs progress to 1; turning it off runs progress to 0, and the end of that run
 * removes the element.
 */
import { type ComponentProps, type ComponentType, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';

interface Keyframe {
  readonly opacity?: number;
  readonly translateX?: number;
  readonly translateY?: number;
  readonly scale?: number;
}

/** An element moves between its place and the keyframe: entrances start there, exits end there. */
const animations = {
  fadeIn: { opacity: 0 },
  fadeInUp: { opacity: 0, translateY: 100 },
  fadeInDown: { opacity: 0, translateY: -100 },
  fadeInLeft: { opacity: 0, translateX: -100 },
  slideInDown: { translateY: -100 },
  slideInUp: { translateY: 100 },
  zoomIn: { opacity: 0, scale: 0.3 },
  bigPulse: { scale: 1.4 },
  bouncy: { scale: 0.8 },
  fadeOut: { opacity: 0 },
  fadeOutUp: { opacity: 0, translateY: -100 },
  fadeOutDown: { opacity: 0, translateY: 100 },
  fadeOutLeft: { opacity: 0, translateX: -100 },
  zoomOut: { opacity: 0, scale: 0.3 },
} as const satisfies Record<string, Keyframe>;

export type AnimationName = keyof typeof animations;

interface AnimatableProps {
  /** Turning false plays the exit, and only then removes the element. */
  readonly mounted?: boolean;
  /**
   * Without it the element appears in place at once.
   */
  readonly animation?: AnimationName;
  readonly duration?: number;
  readonly delay?: number;
  readonly unmountAnimation?: AnimationName;
  readonly unmountDuration?: number;
  /**
   * Can only turn the native driver off: true has no effect where `canUseNativeDriver` is false.
   */
  readonly useNativeDriver?: boolean;
}

const REST: Required<Keyframe> = { opacity: 1, translateX: 0, translateY: 0, scale: 1 };

const getAnimatedStyle = (progress: Animated.Value, name: AnimationName | undefined) => {
  // Keys that the keyframe lacks stay at rest. With `zoomIn`, progress 0.5 gives opacity 0.5 and
  // scale 0.65; without a name both ends are equal and nothing moves.
  const away: Required<Keyframe> = { ...REST, ...(name && animations[name]) };
  const follow = (key: keyof Keyframe) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [away[key], REST[key]] });
  return {
    opacity: follow('opacity'),
    transform: [
      { translateX: follow('translateX') },
      { translateY: follow('translateY') },
      { scale: follow('scale') },
    ],
  };
};

/** Makes an animated element that enters, and leaves, by the animations it is told. */
export const animatableUnmountable = <Props extends { style?: unknown }>(
  AnimatedElement: ComponentType<Props>,
) => {
  const Element = AnimatedElement as ComponentType<{ style: unknown }>;
  return ({
    mounted = true,
    animation,
    duration = 300,
    delay = 0,
    unmountAnimation,
    unmountDuration = 300,
    useNativeDriver = canUseNativeDriver,
    style,
    ...elementProps
  }: AnimatableProps & Props) => {
    // Lags behind `mounted` during an exit, which keeps the element rendered until the animation
    // is over.
    const [isPresent, setIsPresent] = useState(mounted);
    const progress = useAnimationValue(animation ? 0 : 1);
    // Without an exit animation the element would otherwise stand still for `unmountDuration`
    // before it goes.
    const exitDuration = unmountAnimation ? unmountDuration : 0;
    if (mounted && !isPresent) setIsPresent(true);

    useEffect(() => {
      const move = timing(progress, {
        toValue: mounted ? 1 : 0,
        duration: mounted ? duration : exitDuration,
        delay: mounted ? delay : 0,
        easing: Easing.out(Easing.quad),
        useNativeDriver: useNativeDriver && canUseNativeDriver,
        isInteraction: false,
      });
      move.start(({ finished }) => {
        // A stopped run reports `finished` as false, so an exit cut short by mounting again does
        // not remove the element.
        if (finished && !mounted) setIsPresent(false);
      });
      return () => move.stop();
    }, [mounted, progress, duration, exitDuration, delay, useNativeDriver]);

    if (!isPresent) return null;
    const name = mounted ? animation : unmountAnimation;
    // The animated style comes last, so its opacity and transform replace those in the caller's
    // `style`.
    return <Element {...elementProps} style={[style, getAnimatedStyle(progress, name)]} />;
  };
};

export const View = animatableUnmountable<ComponentProps<typeof Animated.View>>(Animated.View);
export const Text = animatableUnmountable<ComponentProps<typeof Animated.Text>>(Animated.Text);
export const Image = animatableUnmountable<ComponentProps<typeof Animated.Image>>(Animated.Image);
