const EVENTS = ['pointerdown', 'pointermove', 'keydown', 'wheel'] as const;
const OPTIONS = { capture: true, passive: true } as const;

const FRAME_CHECK = 1000;

/** Who reads or works in a frame may give no sign for a while. Later they have left, and the frame still has the focus. */
const LONGEST_SILENCE = 15 * 60_000;

/** Times of the day, durations and stamps: they change while nobody is there. */
const TIMES = /\d{9,}|\d+:\d+(:[\d.]+)?|PT[\d.HMS]+/g;
const REMEMBERED = 20;

const read = (data: unknown): string => {
  try {
    return String(JSON.stringify(data)).replace(TIMES, '');
  } catch {
    return '';
  }
};

/** What happens in a frame stays there: all that this page can tell is that somebody is in it. */
const getFrameInUse = (): Element | null =>
  document.hasFocus() && document.activeElement instanceof HTMLIFrameElement ? document.activeElement : null;

/** Calls `listener` whenever the user does something, also in a page that the app shows in a frame. */
export const subscribeToUserInput = (listener: () => void): (() => void) => {
  let lastSign = 0;
  let lastFrame: Element | null = null;
  const noticeSign = (): void => {
    lastSign = Date.now();
    listener();
  };
  let heard: readonly string[] = [];
  // Many courses speak by themselves, and say the same each time: only news tells of somebody.
  const hearFrame = ({ source, data }: MessageEvent): void => {
    const isFromFrame = source !== null && source !== window && source !== window.parent;
    if (!isFromFrame || document.hidden) return;
    const words = read(data);
    if (heard.includes(words)) return;
    heard = [...heard, words].slice(-REMEMBERED);
    noticeSign();
  };
  const lookAtFrame = (): void => {
    const frame = document.hidden ? null : getFrameInUse();
    const isEntered = frame !== lastFrame;
    lastFrame = frame;
    if (!frame) return;
    if (isEntered) noticeSign();
    else if (Date.now() - lastSign < LONGEST_SILENCE) listener();
  };
  for (const event of EVENTS) document.addEventListener(event, noticeSign, OPTIONS);
  window.addEventListener('message', hearFrame);
  const check = setInterval(lookAtFrame, FRAME_CHECK);
  return () => {
    for (const event of EVENTS) document.removeEventListener(event, noticeSign, OPTIONS);
    window.removeEventListener('message', hearFrame);
    clearInterval(check);
  };
};
