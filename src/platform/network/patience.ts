/**
 * Gives up what brings nothing for too long, however long it takes as a whole: `renew` with each sign of life, and `end`
 * with the last one. It also ends with a `signal` of whoever asked.
 */
export const createPatience = (longestSilence: number | undefined, given?: AbortSignal) => {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const giveUp = (): void => controller.abort(new Error(`Nothing came for ${longestSilence} ms`));
  const stop = (): void => controller.abort(given?.reason);
  const renew = (): void => {
    clearTimeout(timer);
    if (longestSilence) timer = setTimeout(giveUp, longestSilence);
  };
  const end = (): void => {
    clearTimeout(timer);
    given?.removeEventListener('abort', stop);
  };
  if (given?.aborted) stop();
  given?.addEventListener('abort', stop);
  renew();
  return { signal: controller.signal, renew, end, stop: () => controller.abort() };
};
