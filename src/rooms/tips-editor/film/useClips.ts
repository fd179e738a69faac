import { useEffect, useRef, useState } from 'react';
import { keepClips, readClips } from '@/core/learner-api/tips-writing/keptClips';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { OwnFilm } from '@/platform/films/types';
import { hasOwnFile, removeOwnFile } from '@/platform/ownFiles/ownFiles';

type Clips = readonly OwnFilm[];

/** After some weeks without their author their files are cleared. */
const findClips = async (tipCid: string): Promise<Clips> => {
  const kept = await readClips(tipCid);
  const areThere = await Promise.all(kept.map(({ address }) => hasOwnFile(address)));
  return kept.filter((_clip, index) => areThere[index]);
};

/** What was filmed for a tip and is not in it yet. It is still there when the app was closed meanwhile. */
export const useClips = (tipCid: string) => {
  const [clips, setClips] = useState<Clips>([]);
  /** A recording ends in a later drawing of the page than it began. */
  const latest = useRef<Clips>([]);

  const change = (next: Clips): void => {
    latest.current = next;
    setClips(next);
    keepClips(tipCid, next).catch(captureException);
  };
  useEffect(() => {
    findClips(tipCid)
      .then((kept) => {
        // Whatever was filmed before that came later.
        latest.current = [...kept, ...latest.current];
        setClips(latest.current);
      })
      .catch(captureException);
  }, [tipCid]);

  return {
    clips,
    add: (clip: OwnFilm) => change([...latest.current, clip]),
    removeLast: () => {
      const last = latest.current.at(-1);
      change(latest.current.slice(0, -1));
      if (last) removeOwnFile(last.address).catch(captureException);
    },
    removeAll: () => {
      for (const { address } of latest.current) removeOwnFile(address).catch(captureException);
      change([]);
    },
    /** The tip has them now. */
    handOver: () => change([]),
  };
};
