import { getFreeSpace, removeFile } from '@/platform/files/files';
import { getPieceName, getPlace } from './localCopies';

/** What the phone itself, and the user's own work, still need. */
const SPACE_TO_LEAVE = 200_000_000;

export const getDiskLeft = (): number => Math.max(0, getFreeSpace() - SPACE_TO_LEAVE);

/** Removes files by their names, whole or in pieces. */
export const removeCopies = async (names: readonly (string | null)[]): Promise<void> => {
  for (const name of names) {
    if (!name) continue;
    await removeFile(getPlace(name));
    await removeFile(getPlace(getPieceName(name)));
  }
};
