import { useAndroidBackHandler } from '@/design-system/accessibility/useAndroidBackHandler';

/** The phone's back button does what the page's own does, and doesn't leave the app. */
export const useWayBack = (onLeave: () => void, isActive: boolean): void =>
  useAndroidBackHandler(() => {
    onLeave();
    return true;
  }, isActive);
