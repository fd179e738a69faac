import type { Id, Ms } from '@/core/model/records/common';
import type { SqlDatabase } from '@/platform/sql/types';

/**
 * `wanted`: nothing of it is here. `arriving`: a piece of it may lie on the phone, under its name. `here`: whole. `unpacked`:
 * a packaged course that lies in a folder of that name. `refused`: it doesn't exist. `going`: nobody wants it any more, and
 * its file may still be there.
 */
export type FileState = 'wanted' | 'arriving' | 'here' | 'unpacked' | 'refused' | 'going';

export interface FileRow {
  readonly address: string;
  readonly extension: string;
  readonly state: FileState;
  /** In the folder for files. */
  readonly name: string | null;
  /** In bytes, once it was announced. */
  readonly size: number | null;
  /** Names the version of the file that is here or arrives. Absent where an earlier version of the app fetched it. */
  readonly mark: string | null;
  /** How many files a packaged course has; 0 for one that can't be unpacked. */
  readonly parts: number | null;
  /** Refusals in a row. What only the line has lost doesn't count. */
  readonly tries: number;
  /** 0 unless it has failed. */
  readonly nextTry: Ms;
  readonly refusedAt: Ms | null;
  /** When it failed the last time, or 0. */
  readonly failedAt: Ms;
  /** 1 when it waits for room. */
  readonly lacksRoom: number;
}

/** In which order files come and go: by whose they are, and by what the learner has done with them. */
export interface Learner {
  readonly holder: string;
  readonly begun: readonly Id[];
  readonly finished: readonly Id[];
}

export interface NextFile extends FileRow {
  /** Somebody waits for it: it need not fit into the space that is allowed. */
  readonly isUrgent: number;
  readonly isFinished: number;
}

/** The largest file that may come, by what it is for. */
export interface Reach {
  readonly urgent: number;
  readonly usual: number;
  readonly finished: number;
}

const inList = (column: string): string => `${column} IN (SELECT value FROM json_each(?))`;

const NEXT = `
  SELECT files.*, MAX(owners.urgent) AS isUrgent, MIN(${inList('owners.owner')}) AS isFinished
  FROM files JOIN owners ON owners.address = files.address AND owners.holder = ?
  WHERE files.state IN ('wanted', 'arriving') AND (files.nextTry <= ? OR files.failedAt > ?)
    AND NOT ${inList('files.host')} AND NOT ${inList('files.address')}
  GROUP BY files.address
  HAVING files.state = 'arriving' OR (isUrgent AND NOT files.lacksRoom)
    OR COALESCE(files.size, 1) <= CASE WHEN isUrgent THEN ? WHEN isFinished THEN ? ELSE ? END
  ORDER BY isUrgent DESC, files.nextTry > 0, MAX(${inList('owners.owner')}) DESC, MAX(owners.date) DESC,
    files.extension IN ('mp4', 'zip'), files.size
  LIMIT 200`;

interface NextQuery {
  readonly learner: Learner;
  readonly reach: Reach;
  /** Hosts that don't answer, and what is on its way already. */
  readonly restingHosts: readonly string[];
  readonly underWay: readonly string[];
}

/**
 * What comes next: what is looked at, then lessons that were begun, then the newest, and the small before the large. What has
 * failed comes behind all others of its kind, and doesn't wait for a time that it got from a wrong clock.
 */
export const readNextFiles = (
  database: SqlDatabase,
  { learner, reach, restingHosts, underWay }: NextQuery,
): Promise<readonly NextFile[]> => {
  const now = Date.now();
  return database.query<NextFile>(NEXT, [
    JSON.stringify(learner.finished),
    learner.holder,
    now,
    now,
    JSON.stringify(restingHosts),
    JSON.stringify(underWay),
    reach.urgent,
    reach.finished,
    reach.usual,
    JSON.stringify(learner.begun),
  ]);
};

/** Each file that takes up room, with what speaks for it. */
const KEPT = `
  SELECT files.*, COUNT(owners.owner) > 0 AS isOwn, COALESCE(MAX(owners.urgent), 0) AS isUrgent,
    COALESCE(MIN(${inList('owners.owner')}), 0) AS isFinished,
    COALESCE(MAX(${inList('owners.owner')}), 0) AS isBegun
  FROM files LEFT JOIN owners ON owners.address = files.address AND owners.holder = ?
  WHERE files.state IN ('here', 'unpacked', 'arriving')
  GROUP BY files.address`;

export interface Usage {
  /** Bytes that count against the space that is allowed. */
  readonly used: number;
  /** Those of them that belong to people and organisations that aren't here now. */
  readonly others: number;
  readonly finished: number;
  /** Of lessons that the learner has never opened. */
  readonly unopened: number;
}

export const NO_USAGE: Usage = { used: 0, others: 0, finished: 0, unopened: 0 };

const describeLearner = ({ holder, begun, finished }: Learner) => [
  JSON.stringify(finished),
  JSON.stringify(begun),
  holder,
];

export const measureUsage = async (database: SqlDatabase, learner: Learner): Promise<Usage> => {
  const [usage] = await database.query<Usage>(
    `SELECT COALESCE(SUM(size), 0) AS used, COALESCE(SUM(size * NOT isOwn), 0) AS others,
      COALESCE(SUM(size * isOwn * isFinished), 0) AS finished,
      COALESCE(SUM(size * isOwn * NOT (isFinished OR isBegun)), 0) AS unopened FROM (${KEPT}) WHERE NOT isUrgent`,
    describeLearner(learner),
  );
  return usage ?? NO_USAGE;
};

export interface KeptFile extends NextFile {
  readonly isOwn: number;
  readonly isBegun: number;
}

/** In the order in which files make room: others' first, then finished lessons, the oldest first, then the largest. */
export const readEvictable = (database: SqlDatabase, learner: Learner): Promise<readonly KeptFile[]> =>
  database.query<KeptFile>(
    `SELECT * FROM (${KEPT}) WHERE NOT isUrgent
      ORDER BY isOwn, isFinished DESC, CASE WHEN isOwn AND NOT isFinished THEN -size ELSE date END`,
    describeLearner(learner),
  );

/** They are wanted again. A packaged course comes when it is opened the next time. */
export const giveUpFiles = (database: SqlDatabase, addresses: readonly string[]): Promise<void> => {
  const list = JSON.stringify(addresses);
  return database.transaction(async (inner) => {
    await inner.execute(
      `UPDATE files SET state = 'wanted', name = NULL, mark = NULL, parts = NULL, date = NULL
        WHERE ${inList('address')}`,
      [list],
    );
    await inner.execute(`DELETE FROM owners WHERE kind = 'package' AND ${inList('address')}`, [list]);
    await inner.execute(
      `DELETE FROM files WHERE ${inList('address')} AND address NOT IN (SELECT address FROM owners)`,
      [list],
    );
  });
};

const isChanged = async (
  database: SqlDatabase,
  statement: string,
  values: readonly (string | number | null)[],
) => (await database.query(`${statement} RETURNING address`, values)).length > 0;

/** A file that begins to arrive. */
export interface Arrival {
  readonly name: string;
  readonly size: number | null;
  readonly mark: string;
}

/** Before anything of it lies on the phone. False when nobody wants it any more. */
export const noteArrival = (
  database: SqlDatabase,
  address: string,
  { name, size, mark }: Arrival,
): Promise<boolean> =>
  isChanged(
    database,
    `UPDATE files SET state = 'arriving', name = ?, size = ?, mark = ?, lacksRoom = 0
      WHERE address = ? AND state IN ('wanted', 'arriving')`,
    [name, size, mark, address],
  );

interface Whole {
  readonly state: 'here' | 'unpacked';
  readonly name: string;
  readonly size: number;
  readonly parts?: number;
}

/** Once all of it lies in its place. False when nobody wants it any more. */
export const noteWhole = (
  database: SqlDatabase,
  { address, name }: Pick<FileRow, 'address' | 'name'>,
  whole: Whole,
): Promise<boolean> =>
  isChanged(
    database,
    `UPDATE files SET state = ?, name = ?, size = ?, parts = ?, date = ?, tries = 0, nextTry = 0, failedAt = 0, refusedAt = NULL,
        lacksRoom = 0 WHERE address = ? AND name = ? AND state IN ('arriving', 'here')`,
    [whole.state, whole.name, whole.size, whole.parts ?? null, Date.now(), address, name],
  );

/** It isn't asked for again until a new version names it. */
export const refuse = (database: SqlDatabase, address: string, isBroken = false): Promise<void> =>
  database.execute(
    "UPDATE files SET state = 'refused', tries = tries + 1, name = NULL, mark = NULL, parts = ? WHERE address = ? AND state <> 'going'",
    [isBroken ? 0 : null, address],
  );

type Later = Pick<FileRow, 'tries' | 'refusedAt'> & { readonly nextTry: Ms; readonly lacksRoom?: boolean };

export const postpone = (
  database: SqlDatabase,
  address: string,
  { tries, nextTry, refusedAt, lacksRoom = false }: Later,
): Promise<void> =>
  database.execute(
    'UPDATE files SET tries = ?, nextTry = ?, refusedAt = ?, lacksRoom = ?, failedAt = ? WHERE address = ?',
    [tries, nextTry, refusedAt, Number(lacksRoom), Date.now(), address],
  );

/** Whoever waits for it may see that it comes after all. */
export const noteAnswer = (database: SqlDatabase, address: string): Promise<void> =>
  database.execute('UPDATE files SET nextTry = 0 WHERE address = ?', [address]);

/** It waits until there is room for it. */
export const noteTooLarge = (database: SqlDatabase, address: string, size: number): Promise<void> =>
  database.execute(
    "UPDATE files SET state = 'wanted', size = ?, name = NULL, mark = NULL WHERE address = ? AND state IN ('wanted', 'arriving')",
    [size, address],
  );

export const readGoing = (database: SqlDatabase): Promise<readonly FileRow[]> =>
  database.query<FileRow>("SELECT * FROM files WHERE state = 'going'");

/** Once their files are gone. Who has asked for one again meanwhile gets it anew. */
export const forgetGone = (database: SqlDatabase, addresses: readonly string[]): Promise<void> => {
  const list = JSON.stringify(addresses);
  return database.transaction(async (inner) => {
    await inner.execute(
      `DELETE FROM files WHERE state = 'going' AND ${inList('address')} AND address NOT IN (SELECT address FROM owners)`,
      [list],
    );
    await inner.execute(
      `UPDATE files SET state = 'wanted', name = NULL, size = NULL, mark = NULL, parts = NULL, date = NULL
        WHERE state = 'going' AND ${inList('address')}`,
      [list],
    );
  });
};

export const readFile = async (database: SqlDatabase, address: string): Promise<FileRow | undefined> =>
  (await database.query<FileRow>('SELECT * FROM files WHERE address = ?', [address]))[0];

export const readAllFiles = (database: SqlDatabase): Promise<readonly FileRow[]> =>
  database.query<FileRow>('SELECT * FROM files');

export interface Waiting {
  readonly count: number;
  /** When the first of those that have failed may be asked for again. */
  readonly next: Ms | null;
}

export const readWaiting = async (database: SqlDatabase, holder: string): Promise<Waiting> => {
  const [waiting] = await database.query<Waiting>(
    `SELECT COUNT(*) AS count, MIN(CASE WHEN nextTry > ? THEN nextTry END) AS next
      FROM files WHERE state IN ('wanted', 'arriving') AND address IN (SELECT address FROM owners WHERE holder = ?)`,
    [Date.now(), holder],
  );
  return waiting ?? { count: 0, next: null };
};
