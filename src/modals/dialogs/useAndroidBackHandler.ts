import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Takes the hardware back press while the component shows. */
export const useAndroidBackHandler = (onBack: () => boolean): void => {
  const handle = useEffectEvent(onBack);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handle());
    return () => subscription.remove();
  }, []);
};
