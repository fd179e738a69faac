import { launchImageLibraryAsync } from 'expo-image-picker';
import { createVideoPlayer, type VideoPlayer } from 'expo-video';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { CACHE_DIR, downloadFile, removeFile } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { getFileAddress, hasOwnFile, keepOwnFile } from '@/platform/ownFiles/ownFiles';
import { getOwnFileName, nameFetchedFile } from '@/platform/ownFiles/types';
import type { OwnFilm } from './types';

const MIME = 'video/mp4';

const getMimeType = (path: string): string => (/\.mov$/i.test(path) ? 'video/quicktime' : MIME);

/** Nothing else holds on to them: a player that is cleared away before it has answered never does. */
const readers = new Set<VideoPlayer>();

/** Asks a player, which has to open the film for it. */
const readFilm = (path: string): Promise<Omit<OwnFilm, 'address'>> =>
  new Promise((resolve, reject) => {
    const player = createVideoPlayer(path);
    readers.add(player);
    const finish = (): void => {
      if (readers.delete(player)) player.release();
    };
    player.addListener('sourceLoad', ({ duration, availableVideoTracks: [track] }) => {
      const { width = 1, height = 1 } = track?.size ?? {};
      resolve({ duration: Math.floor(duration * 1000), ratio: width / height || 1 });
      finish();
    });
    player.addListener('statusChange', ({ error }) => {
      if (!error) return;
      reject(new Error(error.message));
      finish();
    });
  });

/** Takes over what the camera or the library has laid down for the moment. */
export const keepFilm = async (path: string): Promise<OwnFilm> => {
  const film = await readFilm(path);
  return { ...film, address: await keepOwnFile(path, getMimeType(path)) };
};

/** Null when the user changed their mind. */
export const pickFilm = async (): Promise<OwnFilm | null> => {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['videos'] });
  return assets?.[0] ? keepFilm(assets[0].uri) : null;
};

const QUALITY = 0.15;

/** Pictures out of a film, one for each of the moments. They lie where the system may clear them. */
export const takeStills = async (
  address: string,
  times: readonly number[],
  _height: number,
): Promise<readonly string[]> => {
  const stills: string[] = [];
  for (const time of times) {
    const { uri } = await getThumbnailAsync(getFileAddress(address), { time, quality: QUALITY });
    stills.push(uri);
  }
  return stills;
};

/** Where a film lies once it was fetched: however often that happens, it takes its room once. */
export const getFetchedFilmAddress = (url: string): string | undefined =>
  nameFetchedFile(url, getMimeType(url));

/** Brings a film onto the phone, where it can be cut without a line. */
export const fetchFilm = async (url: string): Promise<string | undefined> => {
  const address = nameFetchedFile(url, getMimeType(url));
  if (await hasOwnFile(address)) return address;
  const path = joinPath(CACHE_DIR, getOwnFileName(address));
  try {
    await downloadFile(url, path);
    return await keepOwnFile(path, getMimeType(url), address);
  } finally {
    await removeFile(path);
  }
};
