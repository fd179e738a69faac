const LONGEST_GAP = 100;

/**
 * For what opens under a finger that is still down: browsers make a click of its release, which would press whatever lies
 * there by then.
 */
export const ignoreRelease = (): void => {
  const ignore = (event: TouchEvent): void => event.preventDefault();
  const stop = (): void => document.removeEventListener('touchend', ignore, true);
  document.addEventListener('touchend', ignore, { capture: true, once: true, passive: false });
  // Mice send no such event: the next touch is another one.
  document.addEventListener('pointerup', () => setTimeout(stop, LONGEST_GAP), { capture: true, once: true });
};
