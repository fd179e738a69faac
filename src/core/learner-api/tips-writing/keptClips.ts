import { captureException } from '@/platform/crashReporting/crashReporting';
import type { OwnFilm } from '@/platform/films/types';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';

// Films that were made for a tip and are not in it yet. They lie beside it, on the device alone.

const getKey = (tipCid: string): string => `clips/${tipCid}`;

export const readClips = async (tipCid: string): Promise<readonly OwnFilm[]> =>
  ((await deviceStorage.getItem(getKey(tipCid))) as readonly OwnFilm[] | undefined) ?? [];

export const keepClips = (tipCid: string, clips: readonly OwnFilm[]): Promise<unknown> =>
  deviceStorage.setItem(getKey(tipCid), JSON.stringify(clips));

/** For a tip that is gone: their files have to go as well. */
export const takeClips = async (tipCid: string): Promise<readonly OwnFilm[]> => {
  try {
    const clips = await readClips(tipCid);
    if (clips.length) await keepClips(tipCid, []);
    return clips;
  } catch (error) {
    captureException(error);
    return [];
  }
};
