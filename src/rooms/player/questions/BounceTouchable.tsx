/*
 * Makes content shrink while it is pressed and spring back on release. Both directions drive the
 * same animated scale, which starts at its resting size of 1.
 */
import type { ReactNode } from 'react';
import { Animated, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { spring } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';

/**
 * onPress is taken out and declared again because here it is required and receives no event.
 */
interface BounceTouchableProps extends Omit<PressableProps, 'style' | 'children' | 'onPress'> {
  readonly onPress: () => void;
  readonly children: ReactNode;
  /**
   * Goes on the inner view that scales; containerStyle goes on the Pressable around it, which
   * keeps its size.
   */
  readonly style?: StyleProp<ViewStyle>;
  readonly containerStyle?: StyleProp<ViewStyle>;
  /** Scale of the content while it is pressed. */
  readonly bounceEffectIn?: number;
  /** How fast it sets off on its way back. */
  readonly bounceVelocityOut?: number;
}

/** Gives way under the finger. */
export const BounceTouchable = ({
  children,
  style,
  containerStyle,
  bounceEffectIn = 0.97,
  bounceVelocityOut = 0,
  onPress,
  ...pressable
}: BounceTouchableProps) => {
  const scale = useAnimationValue(1);
  // Returns a handler, so calling it during render starts no spring.
  const bounce = (toValue: number, velocity: number) => () =>
    spring(scale, {
      toValue,
      velocity,
      speed: 60,
      bounciness: 8,
      useNativeDriver: canUseNativeDriver,
    }).start();
  // The remaining props come after the handlers, so an onPressIn or onPressOut from the caller
  // replaces the bounce.
  return (
    <Pressable
      onPressIn={bounce(bounceEffectIn, 0)}
      onPressOut={bounce(1, bounceVelocityOut)}
      onPress={() => onPress()}
      {...pressable}
      style={containerStyle}
    >
      <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>
    </Pressable>
  );
};
