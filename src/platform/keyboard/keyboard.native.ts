/** Phones have no shortcuts. */
export const subscribeToKeys =
  (_listener: (key: string) => void): (() => void) =>
  () => {};

export const hasFocusWithin = (_view: unknown): boolean => false;
