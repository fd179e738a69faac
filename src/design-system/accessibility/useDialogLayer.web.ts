import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';
import { useFocusTrap } from './useFocusTrap';

/** The open dialogs, the latest last: Escape leaves one at a time. */
const layers: object[] = [];

/**
 * Makes a view a dialog for the keyboard: the focus moves into it, stays there and goes back to where it was, and
 * Escape leaves it.
 */
export const useDialogLayer = (
  container: RefObject<View | null>,
  onLeave: (() => void) | undefined,
): void => {
  useFocusTrap(container);
  const leave = useEffectEvent(() => onLeave?.());

  useEffect(() => {
    const element = container.current as unknown as HTMLElement | null;
    const opener = document.activeElement as HTMLElement | null;
    // A field of the dialog may have taken the focus already.
    if (!element?.contains(opener)) element?.focus({ preventScroll: true });

    const layer = {};
    layers.push(layer);
    const onKeyDown = (event: KeyboardEvent) => {
      const isMeant = event.key === 'Escape' && !event.defaultPrevented && layers.at(-1) === layer;
      if (isMeant) leave();
    };
    window.addEventListener('keydown', onKeyDown);
    return () => {
      window.removeEventListener('keydown', onKeyDown);
      layers.splice(layers.indexOf(layer), 1);
      const isFocusLost =
        document.activeElement === document.body || element?.contains(document.activeElement);
      if (isFocusLost) opener?.focus({ preventScroll: true });
    };
  }, [container]);
};
