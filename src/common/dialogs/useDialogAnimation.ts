import { useEffect, useEffectEvent } from 'react';
import { Animated } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';

/** A dialog enters when it is first drawn. `close` plays the way out, and then does what is asked. */
export const useDialogAnimation = (distance: number, fadeDelay = 0) => {
  const opacity = useAnimationValue(0);
  const offset = useAnimationValue(distance);

  const move = (isOpen: boolean, done?: () => void): void => {
    const towards = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
      timing(value, { toValue, duration, delay, useNativeDriver: canUseNativeDriver });
    Animated.parallel([
      towards(opacity, isOpen ? 1 : 0, 290, fadeDelay),
      towards(offset, isOpen ? 0 : distance, 250),
    ]).start(() => done?.());
  };
  const open = useEffectEvent(() => move(true));
  useEffect(() => open(), []);

  return { opacity, translateY: offset, close: (done?: () => void) => move(false, done) };
};
