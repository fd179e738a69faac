/*
 * Refuses by a rejected promise, so callers meet it where they await.
 */
import type { Download, DownloadWish } from './types';

export const openDownload = (url: string, _wish: DownloadWish): Promise<Download> =>
  Promise.reject(new Error(`No files in a browser: ${url}`));
