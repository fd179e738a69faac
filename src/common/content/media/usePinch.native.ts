/*
 * Claims a gesture for the view as soon as two fingers touch it, ahead of the views inside, and
 * passes on each pinch that the tracker makes out of their moves.
 */
import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { createPinch, type UsePinch } from './pinch';

const hasTwoFingers = ({ nativeEvent }: GestureResponderEvent): boolean => nativeEvent.touches.length === 2;

export const usePinch: UsePinch = (_view, onPinch) => {
  const [fingers] = useState(createPinch);
  return {
    onStartShouldSetResponderCapture: hasTwoFingers,
    onMoveShouldSetResponderCapture: hasTwoFingers,
    onResponderTerminationRequest: () => false,
    // Else the lists inside take the fingers over.
    onResponderGrant: () => true,
    // Once one finger is lifted, touches[1] is undefined.
    onResponderMove: ({ nativeEvent: { touches } }) => {
      const pinch = fingers.move(touches[0], touches[1]);
      if (pinch) onPinch(pinch);
    },
    onResponderRelease: fingers.end,
    onResponderTerminate: fingers.end,
  };
};
