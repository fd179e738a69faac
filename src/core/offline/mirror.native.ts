/*
 * Reads the tables of files and owners and dispatches what one holder may see of them. mirrorTable
 * sends all of it, mirrorFiles only some addresses, and both read through readMirrored.
 * createMirror gathers reported changes and runs one or the other after a rest, asking for the
 * holder only then, so a change of holder in between counts.
 */
import type { Dispatch } from 'redux';
import {
  FETCH_FILES,
  REHYDRATE_OFFLINE_FILES,
  REMOVE_OFFLINE_FILES,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { MirroredFile } from '@/core/store/state/offline';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { SqlDatabase } from '@/platform/sql/types';
import type { FileRow } from './fileTable.native';
import { withOfflineDatabase } from './offlineDatabase.native';

// The store shows to the screens what the table says. It never decides anything.

/** Files come by the dozen, and each change of the store asks all that is drawn. */
const REST = 250;
/** A refresh changes the whole table several times. */
const LONG_REST = 2000;

interface MirrorRow extends FileRow {
  readonly date: number | null;
  readonly owners: string | null;
  readonly isUrgent: number;
}

/**
 * Both states reach the store as 'waiting', and only for a holder who wants the file.
 */
const WAITING: ReadonlySet<string> = new Set(['wanted', 'arriving']);

/**
 * The order decides: lack of room wins over everything else, and without a next try there is no
 * failure to show. With one set, tries 2 gives 'other' and tries 0 gives 'line'.
 */
const describeFailure = ({ lacksRoom, nextTry, tries }: FileRow): MirroredFile['failure'] => {
  if (lacksRoom) return 'room';
  if (!nextTry) return undefined;
  return tries ? 'other' : 'line';
};

/** What others wait for is none of this learner's business; what is here may serve anybody. */
const readMirrored = async (
  database: SqlDatabase,
  holder: string | null,
  addresses?: readonly string[],
): Promise<readonly MirroredFile[]> => {
  // The holder is compared in the join, not in WHERE: a file that only others own still gives a
  // row, with owners null. A null holder matches no owner at all. The addresses travel as one JSON
  // value, so their number doesn't change the statement.
  const rows = await database.query<MirrorRow>(
    `SELECT files.*, group_concat(owners.owner) AS owners, COALESCE(MAX(owners.urgent), 0) AS isUrgent
      FROM files LEFT JOIN owners ON owners.address = files.address AND owners.holder = ?
      WHERE files.state <> 'going' ${addresses ? 'AND files.address IN (SELECT value FROM json_each(?))' : ''}
      GROUP BY files.address`,
    addresses ? [holder, JSON.stringify(addresses)] : [holder],
  );
  return rows
    .filter(({ state, owners }) => owners || !WAITING.has(state))
    .map((row) => ({
      url: row.address,
      state: WAITING.has(row.state) ? 'waiting' : (row.state as MirroredFile['state']),
      localFileName: row.name ?? '',
      fileExtension: row.extension,
      size: row.size ?? 0,
      date: row.date ?? 0,
      ids: row.owners?.split(',') ?? [],
      priority: row.isUrgent > 0,
      failure: describeFailure(row),
    }));
};

/** Shows the whole table. */
export const mirrorTable = async (dispatch: Dispatch, holder: string | null): Promise<void> => {
  const payload = await withOfflineDatabase((database) => readMirrored(database, holder));
  dispatch({ type: REHYDRATE_OFFLINE_FILES, payload });
};

/** Shows some files anew. */
export const mirrorFiles = async (
  dispatch: Dispatch,
  holder: string | null,
  addresses: readonly string[],
): Promise<void> => {
  const payload = await withOfflineDatabase((database) => readMirrored(database, holder, addresses));
  // What the query didn't return has left the table, is going, or is awaited by others only. Asked
  // for a and b with only b found, a is removed from the store and b is shown.
  const there = new Set(payload.map(({ url }) => url));
  const gone = addresses.filter((address) => !there.has(address));
  if (gone.length) dispatch({ type: REMOVE_OFFLINE_FILES, payload: gone });
  if (payload.length) dispatch({ type: resolve(FETCH_FILES), payload });
};

/** Follows the changes of the table, some at a time. */
export const createMirror = (dispatch: Dispatch, getHolder: () => string | null) => {
  let changed = new Set<string>();
  let some: ReturnType<typeof setTimeout> | undefined;
  let all: ReturnType<typeof setTimeout> | undefined;
  const showSome = (): void => {
    // Timer and set are emptied before the reading starts, so a change reported meanwhile starts a
    // new round and isn't lost.
    some = undefined;
    const addresses = [...changed];
    changed = new Set();
    mirrorFiles(dispatch, getHolder(), addresses).catch(captureException);
  };
  const showAll = (): void => {
    all = undefined;
    mirrorTable(dispatch, getHolder()).catch(captureException);
  };
  return {
    follow: (change: readonly string[] | 'many'): void => {
      // A running timer is kept, not started again: steady changes can't put off the showing,
      // which begins about 250 or 2000 ms after the first of them.
      if (change === 'many') all ??= setTimeout(showAll, LONG_REST);
      else if (change.length) {
        for (const address of change) changed.add(address);
        some ??= setTimeout(showSome, REST);
      }
    },
    // Meant as the end of this mirror: addresses still gathered are not shown, and a timer
    // cancelled here keeps its variable filled, so follow would start no new one.
    stop: (): void => {
      clearTimeout(some);
      clearTimeout(all);
    },
  };
};
