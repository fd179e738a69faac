import { useEffect, useState } from 'react';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { OwnFilm } from '@/platform/films/types';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import { hasOwnFile, removeOwnFile } from '@/platform/ownFiles/ownFiles';

type Clips = readonly OwnFilm[];

/** A sign-out removes films that no tip has. */
const readClips = async (key: string): Promise<Clips> => {
  const kept = ((await deviceStorage.getItem(key)) as Clips | undefined) ?? [];
  const areThere = await Promise.all(kept.map(({ address }) => hasOwnFile(address)));
  return kept.filter((_clip, index) => areThere[index]);
};

/** What was filmed for a tip and is not in it yet. It is still there when the app was closed meanwhile. */
export const useClips = (tipCid: string) => {
  const [clips, setClips] = useState<Clips>([]);
  const key = `clips/${tipCid}`;

  useEffect(() => {
    readClips(key)
      // Whatever was filmed before that came later.
      .then((kept) => setClips((added) => [...kept, ...added]))
      .catch(captureException);
  }, [key]);

  const change = (next: Clips): void => {
    setClips(next);
    deviceStorage.setItem(key, JSON.stringify(next)).catch(captureException);
  };
  return {
    clips,
    add: (clip: OwnFilm) => change([...clips, clip]),
    removeLast: () => {
      const last = clips.at(-1);
      change(clips.slice(0, -1));
      if (last) removeOwnFile(last.address).catch(captureException);
    },
    removeAll: () => {
      change([]);
      for (const { address } of clips) removeOwnFile(address).catch(captureException);
    },
    /** The tip has them now. */
    handOver: () => change([]),
  };
};
