/** The app fills a phone's screen already. */
export const takeWholeScreen =
  (_onLeave: () => void): (() => void) =>
  () => {};
