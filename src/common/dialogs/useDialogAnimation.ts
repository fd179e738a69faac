import { useEffect, useEffectEvent, useRef } from 'react';
import { Animated } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { restPresses } from '@/platform/userInput/pressRest';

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

  const isLeaving = useRef(false);
  /** The first press decides: the buttons can still be pressed while the dialog slides out. */
  const close = (done?: () => void): void => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    restPresses();
    move(false, done);
  };
  return { opacity, translateY: offset, close };
};
