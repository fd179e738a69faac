import { useState } from 'react';
import { eraseOfflineFile, getLocalPathFromState } from '@/core/offline/localCopies';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

interface MediaSource {
  /** Absent: nothing that there is could be loaded. */
  readonly source?: string;
  readonly hasLocalCopy: boolean;
  readonly noteLoaded: () => void;
  readonly noteFailed: () => void;
  /** Whoever asks may have a better line by now. */
  readonly retry: () => void;
}

/**
 * Where a picture, film or sound is loaded from: whatever has loaded before, else the copy on the device, else its address. What
 * failed is not tried again, and a copy that failed is deleted.
 */
export const useMediaSource = (url: string): MediaSource => {
  const dispatch = useAppDispatch();
  const localPath = useAppSelector((state) => getLocalPathFromState(state, url));
  const [loadedSource, setLoadedSource] = useState<string>();
  const [failedSources, setFailedSources] = useState<readonly string[]>([]);
  const source = [loadedSource, localPath, url].find(
    (candidate) => candidate !== undefined && !failedSources.includes(candidate),
  );

  const noteFailed = () => {
    if (!source) return;
    setFailedSources((failed) => [...failed, source]);
    // The address still stands, whether or not the file can be deleted.
    if (source === localPath) dispatch(eraseOfflineFile(url)).subscribe({ error: () => {} });
  };
  return {
    source,
    hasLocalCopy: localPath !== undefined,
    noteLoaded: () => setLoadedSource(source),
    noteFailed,
    retry: () => setFailedSources([]),
  };
};
