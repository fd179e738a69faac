/** A browser build reads its launch parameters from the page's address instead. */
export const getInitialLink = (): Promise<string | null> => Promise.resolve(null);

export const subscribeToLinks =
  (_listener: (url: string) => void): (() => void) =>
  () => {};

export const canOpenLink = (_url: string): Promise<boolean> => Promise.resolve(true);

/** Opens an address in a window of its own, which gets no hold on ours. */
export const openLink = async (url: string): Promise<void> => {
  window.open(url, '_blank', 'noopener,noreferrer');
};
