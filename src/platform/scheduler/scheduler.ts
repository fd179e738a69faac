type Cancel = () => void;

/** The longest that work waits for the screen to come to rest: an endless animation must not hold it up for ever. */
const LONGEST_WAIT = 1000;

/** Runs `work` when the screen has nothing better to do, at the latest after `limit` ms. */
export const afterInteractions = (work: () => void, limit = LONGEST_WAIT): Cancel => {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(work, { timeout: limit });
    return () => cancelIdleCallback(handle);
  }
  const timer = setTimeout(work, 1);
  return () => clearTimeout(timer);
};

/** Runs `work` before the next frame is drawn, or soon after when nothing is drawn (a page in the background). */
export const onNextFrame = (work: () => void): Cancel => {
  let isDone = false;
  const run = (): void => {
    if (isDone) return;
    isDone = true;
    cancelAnimationFrame(frame);
    clearTimeout(timer);
    work();
  };
  const frame = requestAnimationFrame(run);
  const timer = setTimeout(run, 250);
  return () => {
    isDone = true;
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
};

/** Lets the page answer whoever waits, and goes on at once. Timers would take seconds for that in a hidden page. */
export const inNextTask = (): Promise<void> =>
  new Promise((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      done();
    };
    port2.postMessage(undefined);
  });
