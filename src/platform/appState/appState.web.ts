/**
 * Calls `listener` with "active" or "background" at every change. A page that is hidden may never come back: the
 * browser ends it without a word, so hiding counts as going to the background.
 */
export const subscribeToAppState = (listener: (state: string) => void): (() => void) => {
  const onVisibility = (): void => listener(document.visibilityState === 'hidden' ? 'background' : 'active');
  const onHide = (): void => listener('background');
  document.addEventListener('visibilitychange', onVisibility);
  window.addEventListener('pagehide', onHide);
  return () => {
    document.removeEventListener('visibilitychange', onVisibility);
    window.removeEventListener('pagehide', onHide);
  };
};

/** Browsers also load pages that nobody looks at, like the other tabs of a window that is opened again. */
export const isInFront = (): boolean => globalThis.document?.hidden !== true;
