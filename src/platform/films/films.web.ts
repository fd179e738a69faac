/*
 * Lets the user choose a film in the browser and draws stills out of one. Both ways go through a
 * video element out of sight, which serves one film and is given up afterwards. Nothing is fetched
 * ahead here, so the two functions for fetched films answer undefined.
 */
import { keepOwnFile, readOwnFile } from '@/platform/ownFiles/ownFiles';
import { isOwnFile } from '@/platform/ownFiles/types';
import { drawStill, readFilm, withFilm } from './readFilm.web';
import type { OwnFilm, StillOptions } from './types';

const askForFile = (): Promise<File | undefined> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'video/*';
    input.onchange = () => resolve(input.files?.[0]);
    // Without this the promise would stay open when the user closes the dialog.
    input.oncancel = () => resolve(undefined);
    input.click();
  });

/** Null when the user changed their mind. */
export const pickFilm = async (): Promise<OwnFilm | null> => {
  const file = await askForFile();
  if (!file) return null;
  // Measured before it is kept: a file that the browser cannot play throws here and leaves nothing
  // behind.
  const { duration, ratio } = await readFilm(file);
  return { address: await keepOwnFile(file, file.type), duration, ratio };
};

/** Pictures out of a film, one for each of the moments. */
export const takeStills = async (
  address: string,
  times: readonly number[],
  { side, onProgress }: StillOptions,
): Promise<readonly string[]> => {
  const file = isOwnFile(address) ? await readOwnFile(address) : address;
  if (!file) throw new Error('The film is gone');
  return withFilm(file, async (video) => {
    const stills: string[] = [];
    // One after the other, because all pictures share one video element and each moves its
    // position.
    for (const time of times) {
      stills.push(await drawStill(video, time, side));
      onProgress?.(stills.length / times.length);
    }
    return stills;
  });
};

/** A browser plays a film from where it lies. */
export const getFetchedFilmAddress = (_url: string): string | undefined => undefined;

export const fetchFilm = async (_url: string): Promise<string | undefined> => undefined;
