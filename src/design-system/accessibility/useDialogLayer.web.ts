import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';
import { useFocusTrap } from './useFocusTrap';

/** The open dialogs, the latest last: Escape leaves one at a time. */
const layers: object[] = [];

/** A dialog without a name of its own is called what its first heading says, else like what opened it. */
const nameDialog = (element: HTMLElement, opener: HTMLElement | null): void => {
  if (element.hasAttribute('aria-label')) return;
  const heading = element.querySelector('h1, h2, h3, h4, h5, h6, [role="heading"]')?.textContent;
  const openerName =
    opener === document.body ? null : opener?.getAttribute('aria-label') || opener?.textContent;
  const name = heading || openerName;
  if (name) element.setAttribute('aria-label', name);
};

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

    if (element) {
      // Only the script puts the focus on the dialog itself, which needs no ring: its controls have theirs.
      element.style.outline = 'none';
      nameDialog(element, opener);
    }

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
