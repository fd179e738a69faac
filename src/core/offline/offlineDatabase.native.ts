import { openDatabase } from '@/platform/sql/sql';
import { createStatementQueue } from '@/platform/sql/statementQueue';
import type { SqlDatabase } from '@/platform/sql/types';
import { takeOverFormerFiles } from './formerFiles.native';

// What phones keep for times without a line: the chapters of lessons, and which files are wanted, by whom, and how far each
// has come. This table is the truth about files: the store only mirrors it.

const TABLES = [
  'CREATE TABLE IF NOT EXISTS Chapters (id TEXT PRIMARY KEY NOT NULL, chapter)',
  `CREATE TABLE IF NOT EXISTS files (
    address TEXT PRIMARY KEY NOT NULL, extension TEXT NOT NULL, host TEXT NOT NULL,
    state TEXT NOT NULL DEFAULT 'wanted', name TEXT, size INTEGER, mark TEXT, parts INTEGER,
    tries INTEGER NOT NULL DEFAULT 0, nextTry INTEGER NOT NULL DEFAULT 0, refusedAt INTEGER, date INTEGER)`,
  // Who wants a file: a lesson, a track, a profile, each for a person in an organisation.
  `CREATE TABLE IF NOT EXISTS owners (
    holder TEXT NOT NULL, owner TEXT NOT NULL, address TEXT NOT NULL, kind TEXT NOT NULL,
    urgent INTEGER NOT NULL, date TEXT, PRIMARY KEY (holder, owner, address))`,
  'CREATE INDEX IF NOT EXISTS owners_by_address ON owners (address)',
  // Up to when the lessons are known whose chapters lie here.
  'CREATE TABLE IF NOT EXISTS cursors (holder TEXT PRIMARY KEY NOT NULL, since TEXT, locale TEXT)',
];

/** What tables have got since they were first made. */
const LATER_COLUMNS = [
  // Those of the list of lessons, which also says when they go. Others were opened from elsewhere.
  ['Chapters', 'isListed', 'INTEGER NOT NULL DEFAULT 1'],
  ['files', 'failedAt', 'INTEGER NOT NULL DEFAULT 0'],
  ['files', 'lacksRoom', 'INTEGER NOT NULL DEFAULT 0'],
] as const;

const VERSION = 2;

/** A new database, one of an earlier version, or what was saved of a damaged one. */
const beginAnew = async (database: SqlDatabase): Promise<void> => {
  for (const statement of TABLES) await database.execute(statement);
  for (const [table, column, kind] of LATER_COLUMNS) {
    const columns = await database.query<{ readonly name: string }>(`PRAGMA table_info(${table})`);
    if (!columns.some(({ name }) => name === column))
      await database.execute(`ALTER TABLE ${table} ADD COLUMN ${column} ${kind}`);
  }
  // Nobody knows what is missing: the lessons come as a whole once more.
  await database.execute('DELETE FROM cursors');
  await takeOverFormerFiles(database);
  await database.execute(`PRAGMA user_version = ${VERSION}`);
};

export const withOfflineDatabase = createStatementQueue(async () => {
  const database = await openDatabase('tavolen-training-lesson-table.db', { isEncrypted: true });
  const [known] = await database.query<{ readonly user_version: number }>('PRAGMA user_version');
  if (known?.user_version !== VERSION) await beginAnew(database);
  return database;
});
