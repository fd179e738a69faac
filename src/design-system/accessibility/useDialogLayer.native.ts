import type { RefObject } from 'react';
import type { View } from 'react-native';
import { useRestAround } from '@/design-system/hooks/useRestAround';
import { useAndroidBackHandler } from './useAndroidBackHandler';

/** The phone's back button leaves the dialog that was opened last. */
export const useDialogLayer = (
  _container: RefObject<View | null>,
  onLeave: (() => void) | undefined,
): void => {
  useRestAround();
  useAndroidBackHandler(() => {
    onLeave?.();
    return true;
  });
};
