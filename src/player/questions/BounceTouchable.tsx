/*
 * Wraps its children in a Pressable whose inner view shrinks to 97% on press and springs back on
 * release. Both springs drive the same animated value, so an early release turns the movement
 * round from wherever it has got to.
 */
import type { ReactNode } from 'react';
import { Animated, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';

interface BounceTouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

const PRESSED_SCALE = 0.97;

/** Gives way under the finger. */
export const BounceTouchable = ({ children, style, containerStyle, ...pressable }: BounceTouchableProps) => {
  const scale = useAnimationValue(1);
  // Builds a handler for a target scale; nothing moves until Pressable calls it.
  const spring = (toValue: number) => () =>
    Animated.spring(scale, {
      toValue,
      speed: 60,
      bounciness: 8,
      useNativeDriver: canUseNativeDriver,
    }).start();
  // The caller's props are spread after the two handlers, so an onPressIn or onPressOut passed in
  // replaces the bounce. The scale sits on the inner view, which leaves the touch area at full
  // size.
  return (
    <Pressable onPressIn={spring(PRESSED_SCALE)} onPressOut={spring(1)} {...pressable} style={containerStyle}>
      <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>
    </Pressable>
  );
};
