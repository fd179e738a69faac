import { useState } from 'react';
import { eraseOfflineFile, getLocalPathFromState } from '@/core/offline/localCopies';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

/** An attempt to show or play something. */
interface Opening {
  readonly url: string;
  /** What there was when it began, the best first. */
  readonly sources: readonly string[];
  readonly position: number;
}

interface MediaSource {
  /** Another one for each attempt, also at the same source. */
  readonly opening: object;
  /** Absent: nothing that there is could be loaded. */
  readonly source?: string;
  readonly hasLocalCopy: boolean;
  readonly noteLoaded: () => void;
  readonly noteFailed: () => void;
  /** Begins anew with what there is now. */
  readonly retry: () => void;
}

/**
 * Where a picture, film or sound is loaded from: the copy on the device, else its address. It is chosen once: a copy that
 * arrives meanwhile, or is deleted to make room, is for the next time.
 */
export const useMediaSource = (url: string): MediaSource => {
  const dispatch = useAppDispatch();
  const localPath = useAppSelector((state) => getLocalPathFromState(state, url));
  const begin = (): Opening => ({ url, sources: localPath ? [localPath, url] : [url], position: 0 });
  const [known, setOpening] = useState(begin);
  const opening = known.url === url ? known : begin();
  if (opening !== known) setOpening(opening);

  const source = opening.sources[opening.position];
  return {
    opening,
    source: source || undefined,
    hasLocalCopy: opening.sources.length > 1,
    noteLoaded: () => {
      // Many a trouble passes. Only where the address itself can be shown was it the copy's fault.
      if (opening.position > 0) dispatch(eraseOfflineFile(url)).subscribe({ error: () => {} });
    },
    noteFailed: () => setOpening({ ...opening, position: opening.position + 1 }),
    retry: () => setOpening(begin()),
  };
};
