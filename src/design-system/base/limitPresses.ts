interface Limits {
  /** Drops presses that follow the one before within this time. */
  readonly debounceTime?: number;
  /** Drops presses that follow the last one handled within this time. */
  readonly throttleTime?: number;
}

/** Lets the first press through at once, and holds back the hasty ones after it. */
export const createPressLimit = (): ((limits: Limits) => boolean) => {
  let lastPress = Number.NEGATIVE_INFINITY;
  let lastHandled = Number.NEGATIVE_INFINITY;
  return ({ debounceTime, throttleTime }) => {
    const now = Date.now();
    const isAllowed =
      debounceTime === undefined ? now - lastHandled >= (throttleTime ?? 0) : now - lastPress >= debounceTime;
    lastPress = now;
    if (isAllowed) lastHandled = now;
    return isAllowed;
  };
};
