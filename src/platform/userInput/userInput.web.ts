const EVENTS = ['pointerdown', 'pointermove', 'keydown', 'wheel'] as const;
const OPTIONS = { capture: true, passive: true } as const;

/** Calls `listener` whenever the user does something. */
export const subscribeToUserInput = (listener: () => void): (() => void) => {
  for (const event of EVENTS) document.addEventListener(event, listener, OPTIONS);
  return () => {
    for (const event of EVENTS) document.removeEventListener(event, listener, OPTIONS);
  };
};
