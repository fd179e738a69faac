import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** The phone's own back button leaves a page in the same way as the page's. */
export const useHardwareBack = (leave: () => void): void => {
  const isFocused = useIsFocused();
  const press = useEffectEvent(() => {
    leave();
    return true;
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    const button = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => button.remove();
  }, [isFocused]);
};
