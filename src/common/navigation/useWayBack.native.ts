import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { useAndroidBackHandler } from '@/design-system/accessibility/useAndroidBackHandler';

/** The phone's back button does what the page's own does, for a step that is no page by itself. */
export const useWayBack = (onLeave: () => void, isActive: boolean, _isStep?: boolean): void => {
  const navigation = use(NavigationContext);
  useAndroidBackHandler(() => {
    // Another page may lie over this one, which stays as it is meanwhile.
    if (navigation && !navigation.isFocused()) return false;
    onLeave();
    return true;
  }, isActive);
};
