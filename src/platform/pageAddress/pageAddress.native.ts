/** A phone app has no page address. */
export const getPagePath = (): string => '';

export const isPageJustOpened = (): boolean => false;

export const getPageAddress = (): string => '';

export const getPageQuery = (): Readonly<Record<string, string>> => ({});

export const replacePageQuery = (_query: Readonly<Record<string, string | undefined>>): void => {};

/**
 * Hands back a function even though nothing was subscribed, so callers can end it just as in a
 * browser.
 */
export const subscribeToSteps =
  (_listener: () => void): (() => void) =>
  () => {};
