import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { useRestAround } from '@/design-system/hooks/useRestAround';
import { takeWayBack } from '@/platform/wayBack/wayBack.web';
import { getLostFocus } from './lostFocus.web';
import { useFocusTrap } from './useFocusTrap';

/** The open dialogs, the latest last: Escape leaves one at a time. */
const layers: object[] = [];

/** A dialog without a name of its own is called what its first heading says, else like what opened it. */
const nameDialog = (element: HTMLElement, opener: HTMLElement | undefined): void => {
  if (element.hasAttribute('aria-label')) return;
  const heading = element.querySelector('h1, h2, h3, h4, h5, h6, [role="heading"]')?.textContent;
  const name = heading || opener?.getAttribute('aria-label') || opener?.textContent;
  if (name) element.setAttribute('aria-label', name);
};

/**
 * Makes a view a dialog for the keyboard: the focus moves into it, stays there and goes back to where it was, and
 * Escape leaves it. `isList` says that people choose from it quickly.
 */
export const useDialogLayer = (
  container: RefObject<ViewInstance | null>,
  onLeave: (() => void) | undefined,
  isList = false,
): void => {
  useRestAround(isList);
  useFocusTrap(container);
  const [focusedBefore] = useState(() => document.activeElement as HTMLElement | null);
  const leave = useEffectEvent(() => onLeave?.());

  useEffect(() => {
    const element = container.current as unknown as HTMLElement | null;
    // A field of the dialog may have taken the focus already.
    const hasFocus = element?.contains(document.activeElement);
    const focused = hasFocus ? focusedBefore : (document.activeElement as HTMLElement | null);
    const opener = focused && focused !== document.body ? focused : getLostFocus();
    if (!hasFocus) element?.focus({ preventScroll: true });

    if (element) {
      // Only the script puts the focus on the dialog itself, which needs no ring: its controls have theirs.
      element.style.outline = 'none';
      nameDialog(element, opener);
    }

    const layer = {};
    layers.push(layer);
    const onKeyDown = (event: KeyboardEvent) => {
      const isEscape = event.key === 'Escape' && !event.isComposing;
      if (isEscape && !event.defaultPrevented && layers.at(-1) === layer) leave();
    };
    // On its way down: text fields keep their keys from going up. An open menu hears it before, at the document.
    document.body.addEventListener('keydown', onKeyDown, true);
    const giveWayBack = takeWayBack(() => leave());
    return () => {
      giveWayBack();
      document.body.removeEventListener('keydown', onKeyDown, true);
      layers.splice(layers.indexOf(layer), 1);
      const isFocusLost =
        document.activeElement === document.body || element?.contains(document.activeElement);
      if (isFocusLost) opener?.focus({ preventScroll: true });
    };
  }, [container, focusedBefore]);
};
