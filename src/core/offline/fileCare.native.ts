import { getFileInfo, leaveOutOfBackups, listNames, makeDirectory, removeFile } from '@/platform/files/files';
import { removeCopies } from './disk.native';
import { type FileRow, forgetGone, giveUpFiles, readAllFiles, readGoing } from './fileTable.native';
import { getPieceName, getPlace, OFFLINE_DIR } from './localCopies';
import { withOfflineDatabase } from './offlineDatabase.native';
import { isShown } from './shownCourses.native';
import { stopTransfer } from './transfer.native';

/** Files that are looked at in one go: the app goes on meanwhile. */
const PORTION = 100;

/** Unpacked courses lie in a folder: whether all of it is there is asked when one is opened. */
const isWhole = async ({ state, name, size }: FileRow): Promise<boolean> => {
  const { exists, size: bytes } = await getFileInfo(getPlace(name ?? ''));
  return exists && (state === 'unpacked' || bytes === size);
};

/**
 * Makes table and folder agree, both ways: the app may have been ended anywhere. Fails where the table can't be read, and
 * then touches no file.
 */
export const compareWithDisk = async (): Promise<void> => {
  const rows = await withOfflineDatabase(readAllFiles);
  await makeDirectory(OFFLINE_DIR);
  // What can be fetched again has no place in anybody's back-up.
  await leaveOutOfBackups(OFFLINE_DIR);
  const known = new Set(rows.flatMap(({ name }) => (name ? [name, getPieceName(name)] : [])));
  for (const name of listNames(OFFLINE_DIR)) if (!known.has(name)) await removeFile(getPlace(name));

  const kept = rows.filter(({ state }) => state === 'here' || state === 'unpacked');
  const missing: string[] = [];
  for (const [index, row] of kept.entries()) {
    if (!(await isWhole(row))) missing.push(row.address);
    if (index % PORTION === PORTION - 1) await new Promise((done) => setTimeout(done, 0));
  }
  if (missing.length) await withOfflineDatabase((database) => giveUpFiles(database, missing));
};

/** Removes what nobody wants any more: the file before its row, so that none is forgotten. */
export const removeGoing = async (): Promise<void> => {
  const rows = (await withOfflineDatabase(readGoing)).filter(
    ({ address, parts }) => !(parts && isShown(address)),
  );
  if (!rows.length) return;
  for (const { address, name } of rows) {
    await stopTransfer(address);
    await removeCopies([name]);
  }
  await withOfflineDatabase((database) =>
    forgetGone(
      database,
      rows.map(({ address }) => address),
    ),
  );
};
