import { type RefObject, useEffect, useEffectEvent } from 'react';
import { BackHandler, type View } from 'react-native';

/** The phone's back button leaves the dialog that was opened last. */
export const useDialogLayer = (
  _container: RefObject<View | null>,
  onLeave: (() => void) | undefined,
): void => {
  const leave = useEffectEvent(() => {
    onLeave?.();
    return true;
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => leave());
    return () => subscription.remove();
  }, []);
};
