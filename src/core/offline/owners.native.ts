import type { Id, Iso } from '@/core/model/records/common';
import type { QueuedFile } from '@/core/store/state/offline';
import type { SqlDatabase } from '@/platform/sql/types';
import { getHost } from './hosts';

/** `lesson`: of the list that says which ones the learner has; `opened`: any other. `package`: came because it was opened. */
export type OwnerKind = 'lesson' | 'opened' | 'package' | 'track' | 'design' | 'profile' | 'avatar';

const MADE_BY_LESSONS: ReadonlySet<OwnerKind> = new Set(['lesson', 'opened']);

/** How files of these kinds end on the phone. Others are never kept. */
const EXTENSIONS: Readonly<Record<string, string>> = {
  aac: 'aac',
  wav: 'wav',
  mp3: 'mp3',
  jpg: 'jpg',
  jpeg: 'jpeg',
  gif: 'gif',
  png: 'png',
  zip: 'zip',
  mp4: 'mp4',
  m4a: 'mp4',
};

/** All files that an owner names now. */
export interface Claim {
  readonly owner: Id;
  readonly media: readonly QueuedFile[];
  /** Packaged courses come when they are opened, and stay as long as they are named. */
  readonly packages?: readonly string[];
  readonly date?: Iso;
}

interface Claims {
  readonly holder: string;
  readonly kind: OwnerKind;
  readonly claims: readonly Claim[];
  /** Owners of this kind that aren't among them are gone. */
  readonly isWhole?: boolean;
  readonly isUrgent: (owner: Id) => boolean;
}

interface KnownOwner {
  readonly owner: Id;
  readonly urgent: number;
  readonly date: Iso | null;
}

const PORTION = 5000;

const OF = 'IN (SELECT value FROM json_each(?))';

const insert = async (
  database: SqlDatabase,
  { holder, kind }: Claims,
  rows: readonly (readonly (string | number | null)[])[],
): Promise<void> => {
  for (let start = 0; start < rows.length; start += PORTION) {
    const portion = JSON.stringify(rows.slice(start, start + PORTION));
    await database.execute(
      `INSERT OR IGNORE INTO files (address, extension, host)
        SELECT value ->> 0, value ->> 1, value ->> 2 FROM json_each(?)`,
      [portion],
    );
    await database.execute(
      `INSERT OR REPLACE INTO owners (holder, kind, address, owner, urgent, date)
        SELECT ?, ?, value ->> 0, value ->> 3, value ->> 4, value ->> 5 FROM json_each(?)`,
      [holder, kind, portion],
    );
  }
};

/** Makes the owners own what they name now, and nothing else. Belongs into a transaction. */
export const replaceOwners = async (database: SqlDatabase, request: Claims): Promise<void> => {
  const { holder, kind, claims, isWhole = false, isUrgent } = request;
  const owners = JSON.stringify(claims.map(({ owner }) => owner));
  const known = await database.query<KnownOwner>(
    `SELECT owner, MAX(urgent) AS urgent, MAX(date) AS date FROM owners WHERE holder = ? AND owner ${OF} GROUP BY owner`,
    [holder, owners],
  );
  const before = new Map(known.map((entry) => [entry.owner, entry]));

  const packages = JSON.stringify(claims.flatMap((claim) => claim.packages ?? []));
  await database.execute(
    `DELETE FROM owners WHERE holder = ? AND kind <> 'package' AND (owner ${OF} OR (? AND kind = ?))`,
    [holder, owners, Number(isWhole), kind],
  );
  // Lessons that were opened from elsewhere are on no list, and keep their packages.
  const replaced = MADE_BY_LESSONS.has(kind)
    ? await database.query<Pick<KnownOwner, 'owner'>>(
        `DELETE FROM owners WHERE holder = ? AND kind = 'package' AND NOT address ${OF}
          AND (owner ${OF} OR (? AND owner NOT IN (SELECT id FROM Chapters WHERE NOT isListed)))
          RETURNING owner`,
        [holder, packages, owners, Number(isWhole)],
      )
    : [];
  const getUrgency = (owner: Id): number => Number(before.get(owner)?.urgent || isUrgent(owner));

  // Who had a course gets the new one, without opening it first.
  const renewing = new Set(replaced.map(({ owner }) => owner));
  await insert(
    database,
    { ...request, kind: 'package' },
    claims
      .filter(({ owner }) => renewing.has(owner))
      .flatMap(({ owner, packages: courses = [] }) =>
        courses.map((address) => [address, 'zip', getHost(address), owner, getUrgency(owner), null]),
      ),
  );

  const rows = claims.flatMap(({ owner, media, date = null }) => {
    const urgent = getUrgency(owner);
    return media.flatMap(({ fileUrl, fileExtension = '' }) => {
      const [extension, host] = [EXTENSIONS[fileExtension.toLowerCase()], getHost(fileUrl)];
      return extension && host ? [[fileUrl, extension, host, owner, urgent, date]] : [];
    });
  });
  await insert(database, request, rows);

  // What was refused may be there in a new version.
  const changed = new Set(
    claims.filter(({ owner, date }) => date && before.get(owner)?.date !== date).map(({ owner }) => owner),
  );
  const renewed = [
    ...rows.filter(([, , , owner]) => changed.has(String(owner))).map(([address]) => address),
    ...claims.filter(({ owner }) => changed.has(owner)).flatMap((claim) => claim.packages ?? []),
  ];
  await database.execute(
    `UPDATE files SET state = CASE state WHEN 'refused' THEN 'wanted' ELSE state END, tries = 0, nextTry = 0, refusedAt = NULL,
      parts = NULLIF(parts, 0) WHERE tries > 0 AND address ${OF}`,
    [JSON.stringify(renewed)],
  );
};

interface OpenedPackage {
  readonly holder: string;
  readonly address: string;
  readonly lessonId: Id;
  /** So much lies free on the phone. */
  readonly room: number;
}

/** Somebody has opened a packaged course. Belongs into a transaction. */
export const claimPackage = async (
  database: SqlDatabase,
  { holder, address, lessonId, room }: OpenedPackage,
): Promise<void> => {
  await insert(database, { holder, kind: 'package', claims: [], isUrgent: () => true }, [
    [address, 'zip', getHost(address), lessonId, 1, null],
  ]);
  await database.execute(
    `UPDATE files SET nextTry = 0, tries = CASE state WHEN 'refused' THEN 0 ELSE tries END,
      state = CASE state WHEN 'refused' THEN 'wanted' ELSE state END, lacksRoom = lacksRoom AND size > ?
      WHERE address = ? AND parts IS NOT 0`,
    [room, address],
  );
};

/** Takes all lessons away that are no longer among the learner's, once their chapters are gone. */
export const keepOnlyLessons = async (
  database: SqlDatabase,
  holder: string,
  lessonIds: readonly Id[],
): Promise<void> => {
  const kept = JSON.stringify(lessonIds);
  await database.execute(
    `DELETE FROM owners WHERE holder = ? AND NOT owner ${OF} AND (
      owner IN (SELECT owner FROM owners WHERE holder = ? AND kind = 'lesson')
      OR (kind = 'package' AND owner NOT IN (SELECT id FROM Chapters)))`,
    [holder, kept, holder],
  );
};

/** What is looked at is asked for at once, whatever pause its failures have earned it. Gives the files that it changes. */
export const setUrgency = async (
  database: SqlDatabase,
  { holder, owner, isUrgent }: { readonly holder: string; readonly owner: Id; readonly isUrgent: boolean },
): Promise<readonly string[]> => {
  const changed = await database.query<{ readonly address: string }>(
    'UPDATE owners SET urgent = ? WHERE holder = ? AND owner = ? AND urgent <> ? RETURNING address',
    [Number(isUrgent), holder, owner, Number(isUrgent)],
  );
  const called = isUrgent
    ? await database.query<{ readonly address: string }>(
        `UPDATE files SET nextTry = 0 WHERE nextTry > 0 AND state IN ('wanted', 'arriving')
          AND address IN (SELECT address FROM owners WHERE holder = ? AND owner = ?) RETURNING address`,
        [holder, owner],
      )
    : [];
  return [...changed, ...called].map(({ address }) => address);
};

/** What an earlier version of the app has left belongs to whoever is signed in first. */
export const adoptPackages = (database: SqlDatabase, holder: string): Promise<void> =>
  database.execute("UPDATE OR REPLACE owners SET holder = ? WHERE holder = ''", [holder]);

/** What was opened once more after its end must fit into the allowed space again. */
export const releaseFinished = (
  database: SqlDatabase,
  holder: string,
  finished: readonly Id[],
): Promise<void> =>
  database.execute(
    `UPDATE owners SET urgent = 0
      WHERE holder = ? AND urgent AND kind IN ('lesson', 'opened', 'package') AND owner ${OF}`,
    [holder, JSON.stringify(finished)],
  );

/**
 * Files without an owner go. Until the lessons have come as a whole once, nobody knows whose those are that an earlier
 * version of the app, or a damaged table, has left.
 */
export const sweep = (database: SqlDatabase): Promise<void> =>
  database.execute(
    `UPDATE files SET state = 'going' WHERE state <> 'going' AND EXISTS (SELECT 1 FROM cursors)
      AND NOT EXISTS (SELECT 1 FROM owners WHERE owners.address = files.address)`,
  );

/** The least that a lesson's media take up, of those that are here. */
export const findSmallest = async (
  database: SqlDatabase,
  holder: string,
  owner: Id,
): Promise<number | undefined> => {
  const [found] = await database.query<{ readonly size: number | null }>(
    `SELECT MIN(size) AS size FROM files JOIN owners USING (address)
      WHERE holder = ? AND owner = ? AND state IN ('here', 'unpacked')`,
    [holder, owner],
  );
  return found?.size ?? undefined;
};

export const disownAll = async (database: SqlDatabase): Promise<void> => {
  await database.execute('DELETE FROM owners');
  await database.execute("UPDATE files SET state = 'going'");
};

export const disownPackages = async (database: SqlDatabase): Promise<void> => {
  await database.execute("DELETE FROM owners WHERE kind = 'package'");
  await database.execute("UPDATE files SET state = 'going' WHERE extension = 'zip'");
};
