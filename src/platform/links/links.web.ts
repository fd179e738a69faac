import { isSafeAddress, refuseUnsafe } from './safeAddress';

/** A browser build reads its launch parameters from the page's address instead. */
export const getInitialLink = (): Promise<string | null> => Promise.resolve(null);

export const subscribeToLinks =
  (_listener: (url: string) => void): (() => void) =>
  () => {};

export const canOpenLink = (url: string): Promise<boolean> =>
  Promise.resolve(isSafeAddress(url, window.location.href));

/** Opens an address in a window of its own, which gets no hold on ours. Rejects when it is unsafe. */
export const openLink = async (url: string): Promise<void> => {
  refuseUnsafe(url, window.location.href);
  window.open(url, '_blank', 'noopener,noreferrer');
};
