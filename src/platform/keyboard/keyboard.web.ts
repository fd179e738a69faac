const TYPING = 'input, textarea, select, [contenteditable="true"]';
const PRESSABLE =
  'button, a[href], [role="button"], [role="link"], [role="radio"], [role="checkbox"], [role="tab"]';

/**
 * Calls `listener` for each key that nothing on the page takes for itself: a field takes all but Enter, and a button
 * reached with the keyboard takes Enter and Space. One that was only clicked does not hold them back.
 */
export const subscribeToKeys = (listener: (key: string) => void): (() => void) => {
  const onKeyDown = (event: KeyboardEvent): void => {
    if (event.repeat || event.ctrlKey || event.metaKey || event.altKey || event.isComposing) return;
    const target = event.target instanceof Element ? event.target : undefined;
    // The page behind an open dialog hears nothing.
    if (target?.closest('[aria-modal="true"]')) return;
    const isPress = event.key === 'Enter' || event.key === ' ';
    if (target?.matches(TYPING) && event.key !== 'Enter') return;
    if (isPress && target?.matches(PRESSABLE) && target.matches(':focus-visible')) return;
    listener(event.key);
  };
  document.addEventListener('keydown', onKeyDown);
  return () => document.removeEventListener('keydown', onKeyDown);
};
