import { CACHE_DIR, listNames, removeFile } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { deleteDatabase, hasDatabase } from '@/platform/sql/databaseFiles';
import { openDatabase } from '@/platform/sql/sql';
import { createStatementQueue } from '@/platform/sql/statementQueue';
import type { OpenDatabase, SqlDatabase } from '@/platform/sql/types';
import { getHost } from './hosts';

// Earlier versions kept an index of files in a database of its own, pieces of files and unpacked courses in the cache.

const FORMER_INDEX = 'tavolen-training-offlinefiles-table.db';
const FORMER_LEFTOVERS = /^([\da-f]{24}|.+\.part)$/;

interface FormerRow {
  readonly url: string;
  readonly size: number;
  readonly localFileName: string;
  readonly fileExtension: string | null;
  readonly date: number;
  /** The lessons that need it. The first versions didn't note them. */
  readonly ids?: string | null;
}

/** One that is damaged as well gives what can still be read of it. */
const readFormerIndex = async (): Promise<readonly FormerRow[]> => {
  let former: OpenDatabase | undefined;
  const withIndex = createStatementQueue(async () => {
    former = await openDatabase(FORMER_INDEX, { isEncrypted: true });
    return former;
  });
  const rows = await withIndex(async (index) => {
    const tables = await index.query("SELECT name FROM sqlite_master WHERE name = 'OfflineFiles'");
    return tables.length ? index.query<FormerRow>('SELECT * FROM OfflineFiles') : [];
  });
  await former?.close();
  return rows;
};

/**
 * What was downloaded stays. Whose it is will be said by the lessons, which come as a whole after this. Only packages have to
 * say it themselves. They lie there packed, and are unpacked like those that have just come.
 */
export const takeOverFormerFiles = async (database: SqlDatabase): Promise<void> => {
  if (!hasDatabase(FORMER_INDEX)) return;
  const rows = await readFormerIndex();
  await database.transaction(async (inner) => {
    for (const { url, size, localFileName, fileExtension, date, ids } of rows) {
      if (!size || !/^[\w-]+\.\w+$/.test(localFileName)) continue;
      const isPackage = fileExtension === 'zip';
      await inner.execute(
        `INSERT OR IGNORE INTO files (address, extension, host, state, name, size, date)
         VALUES (?, ?, ?, ?, ?, ?, ?)`,
        [url, fileExtension ?? '', getHost(url), isPackage ? 'arriving' : 'here', localFileName, size, date],
      );
      for (const lessonId of isPackage && ids ? ids.split(',') : [])
        await inner.execute(
          "INSERT OR IGNORE INTO owners (holder, owner, address, kind, urgent) VALUES ('', ?, ?, 'package', 1)",
          [lessonId, url],
        );
    }
  });
  const leftovers = listNames(CACHE_DIR).filter((name) => FORMER_LEFTOVERS.test(name));
  for (const name of leftovers) await removeFile(joinPath(CACHE_DIR, name));
  await deleteDatabase(FORMER_INDEX);
};
