import { useIsFocused } from '@react-navigation/native';
import { useAndroidBackHandler } from '@/design-system/accessibility/useAndroidBackHandler';

/** The phone's own back button leaves a page in the same way as the page's. */
export const useHardwareBack = (leave: () => void): void =>
  useAndroidBackHandler(() => {
    leave();
    return true;
  }, useIsFocused());
