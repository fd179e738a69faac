import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** How much the keyboard covers of the layer above the screens, from its lower edge. */
export const useKeyboardRoom = (): number => {
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(() => Keyboard.metrics()?.height ?? 0);
  useEffect(() => {
    const events = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => {
      for (const event of events) event.remove();
    };
  }, []);
  // iOS counts the bar below the keys as part of the keyboard.
  return Math.max(0, height - (Platform.OS === 'ios' ? bottom : 0));
};
