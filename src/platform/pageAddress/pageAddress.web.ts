export const getPagePath = (): string => window.location.pathname;

/** False for a page that is loaded anew or come back to: the app has noted something in its place in the history. */
export const isPageJustOpened = (): boolean => window.history.state === null;

/** Path and query: what it takes to come back to a screen. */
export const getPageAddress = (): string => `${window.location.pathname}${window.location.search}`;

export const getPageQuery = (): Readonly<Record<string, string>> =>
  Object.fromEntries(new URLSearchParams(window.location.search));

/** Sets the query of the page's address without loading anything; keys without a value are left out. */
export const replacePageQuery = (query: Readonly<Record<string, string | undefined>>): void => {
  const params = new URLSearchParams();
  for (const [key, value] of Object.entries(query)) if (value) params.set(key, value);
  const search = params.toString();
  const path = `${window.location.pathname}${search ? `?${search}` : ''}${window.location.hash}`;
  window.history.replaceState({ ...window.history.state, path }, '', path);
};

/** Tells of each step through the browser's history, also of those that the app itself takes. The function given ends it. */
export const subscribeToSteps = (listener: () => void): (() => void) => {
  window.addEventListener('popstate', listener);
  return () => window.removeEventListener('popstate', listener);
};
