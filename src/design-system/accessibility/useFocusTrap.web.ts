import { type RefObject, useEffect } from 'react';
import type { ViewInstance } from 'react-native';

const FOCUSABLE = [
  'a[href]',
  ...['button', 'input', 'select', 'textarea'].map((field) => `${field}:not([disabled])`),
  '[tabindex]',
]
  .map((selector) => `${selector}:not([tabindex="-1"])`)
  .join(',');

const keepFocus = (element: HTMLElement, event: KeyboardEvent): void => {
  if (event.key !== 'Tab') return;
  const focusable = [...element.querySelectorAll<HTMLElement>(FOCUSABLE)];
  const [from, to] = event.shiftKey ? [focusable[0], focusable.at(-1)] : [focusable.at(-1), focusable[0]];
  const focused = document.activeElement;
  // The container has the focus at first: going back from there would lead out of it.
  const isAtEnd = focused === from || !from || (event.shiftKey && focused === element);
  if (!isAtEnd) return;
  event.preventDefault();
  to?.focus();
};

/** Keeps the keyboard focus going round inside a container. */
export const useFocusTrap = (container: RefObject<ViewInstance | null>): void => {
  useEffect(() => {
    const element = container.current as unknown as HTMLElement | null;
    if (!element) return;
    const listener = (event: KeyboardEvent) => keepFocus(element, event);
    element.addEventListener('keydown', listener);
    return () => element.removeEventListener('keydown', listener);
  }, [container]);
};
