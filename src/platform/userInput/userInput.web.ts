const EVENTS = ['pointerdown', 'pointermove', 'keydown', 'wheel'] as const;
const OPTIONS = { capture: true, passive: true } as const;

const FRAME_CHECK = 1000;

/** What happens in a frame stays there: all that this page can tell is that somebody is in it. */
const isInFrame = (): boolean => document.hasFocus() && document.activeElement instanceof HTMLIFrameElement;

/** Calls `listener` whenever the user does something, also in a page that the app shows in a frame. */
export const subscribeToUserInput = (listener: () => void): (() => void) => {
  const hearFrame = ({ source }: MessageEvent): void => {
    const isFromFrame = source !== null && source !== window && source !== window.parent;
    if (isFromFrame && !document.hidden) listener();
  };
  const lookAtFrame = (): void => {
    if (!document.hidden && isInFrame()) listener();
  };
  for (const event of EVENTS) document.addEventListener(event, listener, OPTIONS);
  window.addEventListener('message', hearFrame);
  const check = setInterval(lookAtFrame, FRAME_CHECK);
  return () => {
    for (const event of EVENTS) document.removeEventListener(event, listener, OPTIONS);
    window.removeEventListener('message', hearFrame);
    clearInterval(check);
  };
};
