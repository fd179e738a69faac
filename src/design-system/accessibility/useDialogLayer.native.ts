import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { TextInput, type ViewInstance } from 'react-native';
import { useRestAround } from '@/design-system/hooks/useRestAround';
import { noteOpenLayer } from './openLayers';
import { useAndroidBackHandler } from './useAndroidBackHandler';

/** As long as a field of the dialog may take to get the focus. */
const FIRST_FOCUS = 100;

/** The keyboard of a field below would cover the dialog. */
const usePutKeyboardAway = (): void => {
  const [fieldBelow] = useState(() => TextInput.State.currentlyFocusedInput());
  useEffect(() => {
    if (!fieldBelow) return undefined;
    const timer = setTimeout(() => TextInput.State.blurTextInput(fieldBelow), FIRST_FOCUS);
    return () => clearTimeout(timer);
  }, [fieldBelow]);
};

/** The phone's back button leaves the dialog that was opened last. */
export const useDialogLayer = (
  _container: RefObject<ViewInstance | null>,
  onLeave: (() => void) | undefined,
  isList = false,
): void => {
  useRestAround(isList);
  usePutKeyboardAway();
  const leave = useEffectEvent(() => onLeave?.());
  useEffect(() => noteOpenLayer(() => leave()), []);
  useAndroidBackHandler(() => {
    onLeave?.();
    return true;
  });
};
