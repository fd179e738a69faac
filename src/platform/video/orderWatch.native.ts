/** Phones tell late, and also of what the app has just asked for: only what lasts so long is worth a word. */
const SETTLING = 250;

/** Calls `look` a moment after something was noted, and as long after the app's own last order. */
export const createLastingLook = (look: () => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stop = (): void => {
    clearTimeout(timer);
    timer = undefined;
  };
  const note = (): void => {
    timer ??= setTimeout(() => {
      timer = undefined;
      look();
    }, SETTLING);
  };
  const noteOrder = (): void => {
    stop();
    note();
  };
  return { note, noteOrder, stop };
};

/** In seconds. A player that stops so near the end has reached it, whatever it says. */
const END = 0.25;

export const isAtEnd = ({
  currentTime,
  duration,
}: {
  readonly currentTime: number;
  readonly duration: number;
}): boolean => duration > 0 && currentTime >= duration - END;
