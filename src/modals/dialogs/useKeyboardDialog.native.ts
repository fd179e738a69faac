import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A dialog for the browser's keyboard. Whether the phone's back button leaves a dialog is for the dialog to say. */
export const useKeyboardDialog = (
  _container: RefObject<View | null>,
  _onLeave: (() => void) | undefined,
): void => {};
