import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import {
  createVideoPlayer,
  type SourceLoadEventPayload,
  type VideoPlayer,
  type VideoThumbnail,
} from 'expo-video';
import { CACHE_DIR, downloadFile, removeFile } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { getFileAddress, hasOwnFile, keepOwnFile } from '@/platform/ownFiles/ownFiles';
import { getOwnFileName, nameFetchedFile } from '@/platform/ownFiles/types';
import type { OwnFilm, StillOptions } from './types';

const MIME = 'video/mp4';

const getMimeType = (path: string): string => (/\.mov$/i.test(path) ? 'video/quicktime' : MIME);

/** Nothing else holds on to them: a player that is cleared away before it has answered never does. */
const readers = new Set<VideoPlayer>();

/** Opens a film out of sight, for as long as `work` takes. */
const withFilm = async <Result>(
  path: string,
  work: (player: VideoPlayer, film: SourceLoadEventPayload) => Result | Promise<Result>,
): Promise<Result> => {
  const player = createVideoPlayer(path);
  readers.add(player);
  try {
    const film = await new Promise<SourceLoadEventPayload>((resolve, reject) => {
      player.addListener('sourceLoad', resolve);
      player.addListener('statusChange', ({ error }) => error && reject(new Error(error.message)));
    });
    return await work(player, film);
  } finally {
    readers.delete(player);
    player.release();
  }
};

const readFilm = (path: string): Promise<Omit<OwnFilm, 'address'>> =>
  withFilm(path, (_player, { duration, availableVideoTracks: [track] }) => {
    const { width = 1, height = 1 } = track?.size ?? {};
    return { duration: Math.floor(duration * 1000), ratio: width / height || 1 };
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

const QUALITY = 0.8;
/** Pictures held in memory at the same time. */
const BATCH = 20;
/** Hardly any film is more than twice as long one way as the other. */
const LONGEST_RATIO = 2;

const saveStill = async (still: VideoThumbnail): Promise<string> => {
  const context = ImageManipulator.manipulate(still);
  const picture = await context.renderAsync();
  const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY });
  for (const used of [context, picture, still]) used.release();
  return uri;
};

/** Pictures out of a film, one for each of the moments. They lie where the system may clear them. */
export const takeStills = (
  address: string,
  times: readonly number[],
  { side, onProgress }: StillOptions,
): Promise<readonly string[]> =>
  withFilm(getFileAddress(address), async (player) => {
    const longest = side * LONGEST_RATIO;
    const stills: string[] = [];
    while (stills.length < times.length) {
      const seconds = times.slice(stills.length, stills.length + BATCH).map((time) => time / 1000);
      const taken = await player.generateThumbnailsAsync(seconds, { maxWidth: longest, maxHeight: longest });
      if (!taken.length) throw new Error('The film gives no pictures');
      for (const still of taken) stills.push(await saveStill(still));
      onProgress?.(stills.length / times.length);
    }
    return stills;
  });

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
