import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * Hears the phone's back button while the component is shown and `isActive`. Whoever came last is asked first; `true`
 * says that the press has done its work.
 */
export const useAndroidBackHandler = (handler: () => boolean, isActive = true): void => {
  const press = useEffectEvent(handler);
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, [isActive]);
};
