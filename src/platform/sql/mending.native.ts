import type { SQLiteDatabase } from 'expo-sqlite';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { tellOfDamage } from './damage';
import { deleteDatabase, hasDatabase, moveDatabase } from './databaseFiles';

// One damaged page must not cost a whole database. All that can still be read is copied into a new file, which then takes
// the place of the old one.

/** Gives a connection of its own: one that met a damaged page reads nothing any more. */
type Open = (file: string) => Promise<SQLiteDatabase>;

/** These say nothing about the file: the phone is full or locked, or somebody else writes. */
const PASSING = /\b(full|locked|busy|constraint|readonly|disk I\/O|unable to open|authoriz)/i;

const getCopyName = (name: string): string => `${name}.saved`;

/** Asks the file itself: the same damage has many names. */
export const isDamaged = async (name: string, failure: unknown, open: Open): Promise<boolean> => {
  if (PASSING.test(String(failure))) return false;
  let database: SQLiteDatabase | undefined;
  try {
    database = await open(name);
    const [row] = await database.getAllAsync<{ readonly quick_check: string }>('PRAGMA quick_check(1)');
    return row?.quick_check !== 'ok';
  } catch (error) {
    return !PASSING.test(String(error));
  } finally {
    await database?.closeAsync().catch(() => {});
  }
};

type Row = Readonly<Record<string, string | number | null>>;

/** Where a row lies in its table. */
const PLACE = 'place of the row';
const MOST_ROWS = 64;

class Reader {
  private database: SQLiteDatabase | undefined;

  constructor(
    private readonly name: string,
    private readonly open: Open,
  ) {}

  /** Nothing when it can't be read. */
  readonly query = async (statement: string, values: readonly number[] = []): Promise<Row[] | undefined> => {
    try {
      this.database ??= await this.open(this.name);
      return await this.database.getAllAsync<Row>(statement, [...values]);
    } catch (error) {
      await this.close();
      if (PASSING.test(String(error))) throw error;
      return undefined;
    }
  };

  readonly close = async (): Promise<void> => {
    await this.database?.closeAsync().catch(() => {});
    this.database = undefined;
  };
}

/** The rows of a table by their places, past all that can't be read. */
async function* readRows(reader: Reader, table: string): AsyncGenerator<readonly Row[]> {
  const read = (place: number, count: number) =>
    reader.query(
      `SELECT rowid AS "${PLACE}", * FROM "${table}" WHERE rowid > ? ORDER BY rowid LIMIT ${count}`,
      [place],
    );
  /** The first place behind a damaged one from which on rows can be read again. */
  const findNext = async (place: number): Promise<number | undefined> => {
    let step = 1;
    while (!(await read(place + step, 1))) {
      step *= 2;
      if (place + step > Number.MAX_SAFE_INTEGER) return undefined;
    }
    let [damaged, readable] = [place + Math.floor(step / 2), place + step];
    while (readable - damaged > 1) {
      const middle = Math.floor((damaged + readable) / 2);
      if (await read(middle, 1)) readable = middle;
      else damaged = middle;
    }
    return readable;
  };

  let place: number | undefined = 0;
  let count = MOST_ROWS;
  while (place !== undefined) {
    const rows = await read(place, count);
    if (rows) {
      if (!rows.length) return;
      yield rows;
      place = Number(rows.at(-1)?.[PLACE]);
      count = Math.min(MOST_ROWS, count * 2);
    } else if (count > 1) count = 1;
    else place = await findNext(place);
  }
}

const copyReadable = async (reader: Reader, target: SQLiteDatabase): Promise<void> => {
  const parts = await reader.query(
    "SELECT type, name, sql FROM sqlite_master WHERE sql IS NOT NULL AND name NOT LIKE 'sqlite_%' ORDER BY type DESC",
  );
  for (const { type, name, sql } of parts ?? []) {
    await target.execAsync(String(sql));
    if (type !== 'table') continue;
    for await (const rows of readRows(reader, String(name)))
      for (const { [PLACE]: _place, ...row } of rows) {
        const columns = Object.keys(row).map((column) => `"${column}"`);
        await target.runAsync(
          `INSERT OR REPLACE INTO "${name}" (${columns.join(', ')}) VALUES (${columns.map(() => '?').join(', ')})`,
          Object.values(row),
        );
      }
  }
};

/** The app may have been ended between two files. */
export const finishMending = async (name: string): Promise<void> => {
  if (hasDatabase(getCopyName(name)) && !hasDatabase(name)) await moveDatabase(getCopyName(name), name);
};

/** Replaces a damaged database, which nobody may have open, by what can still be read of it. */
export const saveReadable = async (name: string, failure: unknown, open: Open): Promise<void> => {
  const copy = getCopyName(name);
  // One that was not finished.
  await deleteDatabase(copy);
  const reader = new Reader(name, open);
  const target = await open(copy);
  try {
    await target.withTransactionAsync(() => copyReadable(reader, target));
    // All of it has to be in the one file that is moved.
    await target.execAsync('PRAGMA journal_mode = DELETE');
  } finally {
    await reader.close();
    await target.closeAsync();
  }
  await deleteDatabase(name);
  await moveDatabase(getCopyName(name), name);
  captureException(failure, { damagedDatabase: name });
  tellOfDamage();
};
