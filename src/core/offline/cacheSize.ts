import { getDesign } from '@/core/context/design/designSelectors';
import type { AppState } from '@/core/store/state/AppState';

const MEGABYTE = 1_000_000;

export const getOfflineCacheSize = ({ files }: AppState): number | undefined => files.offlineCacheSize;

/** Bytes that downloads may take: the user's word, else the organisation's, which counts in megabytes. */
export const getMaxAllowedCacheSize = (state: AppState): number =>
  getOfflineCacheSize(state) ?? (getDesign(state).offlineCacheSize ?? 0) * MEGABYTE;
export const getUsedCacheSize = ({ offlineFiles }: AppState): number => offlineFiles.cacheSizeUsed ?? 0;
export const getCachedSizeLeft = (state: AppState): number =>
  Math.max(0, getMaxAllowedCacheSize(state) - getUsedCacheSize(state));
export const isAtMaxCacheSize = (state: AppState): boolean => getCachedSizeLeft(state) === 0;

/** Percentage of the media that have come; not a number where there are none. What has no room isn't on its way. */
export const getDownloadFilesProgress = (state: AppState): number => {
  if (isAtMaxCacheSize(state)) return 100;
  const { files, filesToDownload } = state.offlineFiles;
  const left = getCachedSizeLeft(state);
  const coming = filesToDownload.count(({ size = 0 }) => size <= left);
  return (100 * files.size) / (files.size + coming);
};

const UNITS = ['kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'] as const;

export const getHumanFileSize = (bytes: number): string => {
  if (Math.abs(bytes) < 1000) return `${bytes} B`;
  const step = Math.min(UNITS.length, Math.floor(Math.log10(Math.abs(bytes)) / 3));
  return `${(bytes / 1000 ** step).toFixed(1)} ${UNITS[step - 1]}`;
};
