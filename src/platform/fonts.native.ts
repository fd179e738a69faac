/** Phones show their own type. */
export const takeKeptFonts = (): void => undefined;
export const fetchFonts = (): (() => void) => () => undefined;
