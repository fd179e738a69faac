import { useState } from 'react';
import { Animated } from 'react-native';

/** An animated number that lives as long as its component. */
export const useAnimationValue = (startValue = 0): Animated.Value =>
  useState(() => new Animated.Value(startValue))[0];
