/*
 * Keeps an index of downloaded files in an encrypted SQL database in step with the store. The
 * middleware lets an action pass first and then writes what it means for the tables, without
 * holding up the dispatch. At the start two thunks read the tables back and dispatch what they
 * find as rehydrate actions. Both ways share one database, which is opened and given its tables
 * through withDatabase. Failures of reading and writing are reported, and don't reach whoever
 * dispatched.
 */
import type { Middleware } from 'redux';
import { catchError, defer, from, map, type Observable, of } from 'rxjs';
import {
  CLEAN_ALL_OFFLINE_DATA,
  FETCH_FILE,
  FETCH_FILES,
  PUT_OFFLINE_FILE_TO_DOWNLOAD_LIST,
  REHYDRATE_ERROR_OFFLINE_FILES,
  REHYDRATE_OFFLINE_FILES,
  REMOVE_OFFLINE_FILE_DEFINITLY,
  REMOVE_OFFLINE_FILES,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { AppAction, Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { openDatabase } from '@/platform/sql/sql';
import { createStatementQueue } from '@/platform/sql/statementQueue';
import type { SqlDatabase } from '@/platform/sql/types';
import type { DownloadResult } from './downloadTypes';

// Which media lie on the phone. Every change of the index is written in the moment of the change.

interface FileRow {
  readonly url: string;
  readonly size: number;
  readonly localFileName: string;
  readonly fileExtension: string | null;
  readonly date: number;
  /**
   * Typed as number or text, so restoring compares it as text.
   */
  readonly priority: number | string | null;
  readonly ids: string | null;
}

/**
 * The order matters: an old table gets its ids column first and is then left alone by CREATE IF
 * NOT EXISTS. On a new phone the ALTER fails, is ignored, and the table is created with the
 * column.
 */
const withDatabase = createStatementQueue(async () => {
  const database = await openDatabase('tavolen-training-offlinefiles-table.db', { isEncrypted: true });
  // Tables of the first versions lack the column; where it is there, or the table is not, this fails.
  await database.execute('ALTER TABLE OfflineFiles ADD COLUMN ids TEXT').catch(() => {});
  await database.execute(
    `CREATE TABLE IF NOT EXISTS OfflineFiles (
      url TEXT PRIMARY KEY NOT NULL, size FLOAT, localFileName VARCHAR(50), fileExtension VARCHAR(10),
      date INT, priority BOOLEAN, ids TEXT)`,
  );
  await database.execute('CREATE TABLE IF NOT EXISTS ErrorOfflineFiles (url TEXT PRIMARY KEY NOT NULL)');
  return database;
});

/**
 * One transaction for the whole list, so either all rows are written or none. The address is the
 * primary key: a file that is fetched again replaces its row and gets a new date.
 */
const writeFiles = (results: readonly DownloadResult[]): Promise<void> =>
  withDatabase((database) =>
    database.transaction(async (inner) => {
      for (const { fileUrl, size, localFileName, fileExtension = null, priority, ids } of results) {
        await inner.execute(
          `INSERT OR REPLACE INTO OfflineFiles (url, size, localFileName, fileExtension, date, priority, ids)
           VALUES (?, ?, ?, ?, ?, ?, ?)`,
          [fileUrl, size, localFileName, fileExtension, Date.now(), priority ? 1 : 0, ids.join(',')],
        );
      }
    }),
  );

const forget = (urls: readonly string[]): Promise<void> =>
  withDatabase((database) =>
    database.transaction(async (inner) => {
      for (const url of urls) await inner.execute('DELETE FROM OfflineFiles WHERE url = ?', [url]);
    }),
  );

const writeError = (url: string): Promise<void> =>
  withDatabase((database) =>
    database.execute('INSERT OR REPLACE INTO ErrorOfflineFiles (url) VALUES (?)', [url]),
  );

const clean = (): Promise<void> =>
  withDatabase(async (database) => {
    await database.execute('DELETE FROM OfflineFiles');
    await database.execute('DELETE FROM ErrorOfflineFiles');
  });

const write = ({ type, payload }: AppAction): Promise<void> | undefined => {
  switch (type) {
    case resolve(FETCH_FILES):
      // An empty list returns undefined, which spares a transaction without statements.
      return payload.length ? writeFiles(payload) : undefined;
    case resolve(FETCH_FILE):
      return writeFiles([payload]);
    case REMOVE_OFFLINE_FILES:
    case PUT_OFFLINE_FILE_TO_DOWNLOAD_LIST:
      return payload.length ? forget(payload) : undefined;
    // A failed fetch is noted in the table of errors alone. A row that the same address has in
    // OfflineFiles stays.
    case reject(FETCH_FILE):
      return writeError(payload.url);
    case REMOVE_OFFLINE_FILE_DEFINITLY:
      return writeError(payload);
    case CLEAN_ALL_OFFLINE_DATA:
      return clean();
    default:
      return undefined;
  }
};

export const offlineDbMiddleware: Middleware = () => (next) => (action) => {
  const result = next(action);
  // Not awaited: the dispatch returns before the row is written. Actions that don't concern the
  // index give undefined, hence the question mark.
  write(action as AppAction)?.catch(captureException);
  return result;
};

/** Emits once, whatever happens: without its index the phone downloads anew, which is no reason not to start. */
const restore = <Row>(
  read: (database: SqlDatabase) => Promise<readonly Row[]>,
  use: (rows: readonly Row[]) => void,
) =>
  defer(() => from(withDatabase(read))).pipe(
    map((rows) => {
      // Empty tables dispatch nothing, but the observable still emits, so whoever waits for it
      // goes on.
      if (rows.length) use(rows);
    }),
    catchError((error: unknown) => {
      captureException(error);
      return of(undefined);
    }),
  );

export const restoreErrorOfflineFilesFromSql = (): Thunk<Observable<void>> => (dispatch) =>
  restore(
    (database) => database.query<{ readonly url: string }>('SELECT url FROM ErrorOfflineFiles'),
    (payload) => dispatch({ type: REHYDRATE_ERROR_OFFLINE_FILES, payload }),
  );

export const restoreOfflineFilesFromSql = (): Thunk<Observable<void>> => (dispatch) =>
  restore(
    (database) => database.query<FileRow>('SELECT * FROM OfflineFiles'),
    (rows) => {
      // Undoes what writeFiles did: "a,b" becomes two ids, and 1 becomes true, whether it comes
      // back as number or text. Missing or empty ids are caught before the split, which would
      // otherwise make one empty id of an empty text.
      const payload = rows.map(({ ids, priority, ...row }) => ({
        ...row,
        ids: ids ? ids.split(',') : [],
        priority: String(priority) === '1',
      }));
      dispatch({ type: REHYDRATE_OFFLINE_FILES, payload });
    },
  );
