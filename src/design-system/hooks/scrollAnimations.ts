import { useMemo } from 'react';
import { Animated } from 'react-native';
import { canUseNativeDriver } from './animations';

interface ScrollAnimation {
  readonly animatedValue: Animated.Value;
  readonly type?: 'x' | 'y';
  readonly useNativeDriver?: boolean;
}

/**
 * A scroll handler that writes how far a list is scrolled into an animated number. With the native driver the list
 * has to be one of `Animated`.
 */
export const useScrollAnimation = ({
  animatedValue,
  type = 'y',
  useNativeDriver = canUseNativeDriver,
}: ScrollAnimation) =>
  useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { [type]: animatedValue } } }], {
        useNativeDriver: useNativeDriver && canUseNativeDriver,
      }),
    [animatedValue, type, useNativeDriver],
  );

interface ScrollTranslation {
  readonly animationValue: Animated.Value;
  readonly from: number;
  readonly to: number;
  readonly translateValue: number;
}

/** Moves a view along with the scrolling between two offsets: not at all before the first, no further than the second. */
export const useScrollTranslateYAnimation = ({
  animationValue,
  from,
  to,
  translateValue,
}: ScrollTranslation) => ({
  transform: [
    {
      translateY: animationValue.interpolate({
        inputRange: [from, to],
        outputRange: [0, translateValue],
        extrapolate: 'clamp',
      }),
    },
  ],
});
