/** @jest-environment node */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { firstValueFrom } from 'rxjs';
import type { Database, SqlJsStatic, SqlValue } from 'sql.js';
import {
  LOGIN,
  PERSIST_CHAPTERS,
  PULL_LESSONS_FROM_DB,
  REHYDRATE_OFFLINE_FILES,
} from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { resolve } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';
import type { OpenDatabase, SqlDatabase } from '@/platform/sql/types';

// What phones keep for times without a line, as earlier versions have written it: `docs/release.md` says how a file of it
// is made.

const FOLDER = path.join(__dirname, 'devices');
/**
 * When set, the run writes one recording under this name, over any that has it already, and checks
 * none of the others.
 */
const NEW_DEVICE = process.env.KEEP_DEVICE;
/**
 * The sound, the slice and the draft are written into a recording and also looked for in the
 * earlier ones. Changing a value here makes the recordings that were kept with the old one fail.
 */
const SOUND = 'https://media/sound.mp3';
const SLICE = ['persist-root__tracks', { tracks: { a: { _id: 'a' } } }] as const;
const WORK = {
  key: 'alex@company/comment/drafts/place',
  owner: 'alex@company',
  slice: 'comment',
  field: 'drafts',
  id: 'place',
  text: '{"text":"Half a sen"}',
  savedAt: 1,
} as const;

/**
 * A row holds its values in the order of the table's columns, without their names, so it goes back
 * only into a table made by the same `make` statement.
 */
interface HeldDatabase {
  readonly version: number;
  readonly tables: Readonly<Record<string, { readonly make: string; readonly rows: SqlValue[][] }>>;
}
type HeldPhone = Readonly<Record<string, HeldDatabase>>;

/**
 * Lives outside the modules that `start` loads anew, so what one start has written is there for
 * the next, as on a disk.
 */
const mockDatabases = new Map<string, Database>();
let mockSql: SqlJsStatic;

const mockOpen = async (name: string): Promise<OpenDatabase> => {
  const database = mockDatabases.get(name) ?? new mockSql.Database();
  mockDatabases.set(name, database);
  // A statement does its work only when it is stepped, so `execute` comes through here too and
  // drops the rows.
  const query = async <Row>(statement: string, values: readonly SqlValue[] = []): Promise<readonly Row[]> => {
    const prepared = database.prepare(statement, [...values]);
    const rows: Row[] = [];
    while (prepared.step()) rows.push(prepared.getAsObject() as Row);
    prepared.free();
    return rows;
  };
  const wrapped: SqlDatabase = {
    query,
    execute: async (statement, values) => void (await query(statement, values as SqlValue[])),
    transaction: (work) => work(wrapped),
  };
  return { ...wrapped, mend: async () => false, close: async () => {} };
};
// Jest lifts this call above the imports. The arrow looks up `mockOpen` only when a database is
// opened, and by then the constant has its value.
jest.mock('@/platform/sql/sql', () => ({ openDatabase: (name: string) => mockOpen(name) }));
jest.mock('@/platform/sql/databaseFiles', () => ({
  hasDatabase: (name: string) => mockDatabases.has(name),
  deleteDatabase: async (name: string) => void mockDatabases.delete(name),
}));
jest.mock('@/platform/files/files', () => ({
  CACHE_DIR: '/cache/',
  DOCUMENT_DIR: '/documents/',
  listNames: () => [],
  getFreeSpace: () => 1e9,
  removeFile: async () => {},
}));

const readPhone = (): HeldPhone =>
  Object.fromEntries(
    [...mockDatabases].map(([name, database]) => {
      // `exec` gives no result at all for a query without rows, hence the fallbacks: an empty
      // table is kept with `rows` as [].
      const [made] = database.exec("SELECT name, sql FROM sqlite_master WHERE type = 'table'");
      const tables = (made?.values ?? []).map(([table, make]) => [
        table,
        { make, rows: database.exec(`SELECT * FROM "${table}"`)[0]?.values ?? [] },
      ]);
      // SQLite keeps this number outside the tables, so it has to be carried over on its own;
      // without it a filled database would claim version 0.
      const version = Number(database.exec('PRAGMA user_version')[0]?.values[0]?.[0]);
      return [name, { version, tables: Object.fromEntries(tables) }];
    }),
  );

const fillPhone = (held: HeldPhone): void => {
  mockDatabases.clear();
  for (const [name, { version, tables }] of Object.entries(held)) {
    const database = new mockSql.Database();
    for (const [table, { make, rows }] of Object.entries(tables)) {
      database.run(make);
      // The array turns into text with commas: a row of three values gives VALUES (?,?,?).
      for (const row of rows) database.run(`INSERT INTO "${table}" VALUES (${row.map(() => '?')})`, row);
    }
    database.run(`PRAGMA user_version = ${version}`);
    mockDatabases.set(name, database);
  }
};

/**
 * Requires instead of imports, since these must load after `jest.resetModules`: they then share
 * one new set of modules, with none of the state of the start before.
 */
const load = () => ({
  ...(require('../databases.native') as typeof import('../databases.native')),
  ...(require('../fileTable.native') as typeof import('../fileTable.native')),
  ...(require('../offlineDatabase.native') as typeof import('../offlineDatabase.native')),
  ...(require('@/core/store/store') as typeof import('@/core/store/store')),
  ...(require('@/platform/journalStore/journalStore.native') as typeof import('@/platform/journalStore/journalStore.native')),
  ...(require('@/platform/keyValueStore/keyValueStore.native') as typeof import('@/platform/keyValueStore/keyValueStore.native')),
});

/** Another start of the app: it opens its databases anew. */
const start = () => {
  jest.resetModules();
  const { databaseMiddlewares, configureStore, ...modules } = load();
  const seen: AppAction[] = [];
  // Stands behind the database middlewares in the list and notes what reaches it, so a test can
  // also see actions that the app itself dispatches.
  const watch = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    seen.push(action as AppAction);
    return next(action);
  };
  const store = configureStore([...databaseMiddlewares, watch])(buildReducers());
  store.dispatch({ type: resolve(LOGIN), payload: { _id: 'alex', token: 'token' } });
  return { ...store, ...modules, seen };
};

beforeAll(async () => {
  const initSqlJs: typeof import('sql.js').default = require('sql.js/dist/sql-wasm-inline.js');
  mockSql = await initSqlJs();
});

/**
 * Goes through the app's own code, so the recording has the form that this version really leaves.
 * The chapters come before the two notes, since they name the sound that the notes speak of.
 */
const keepPhone = async (name: string): Promise<void> => {
  const page = { _id: 'page', type: 'podcast', audio: [{ type: 'generic', value: SOUND }] } as const;
  const chapters = { fire: { one: { _id: 'one', index: 1, contentPages: [page] } } };
  const { dispatch, withOfflineDatabase, noteArrival, noteWhole, journalStore, deviceStorage } = start();
  const [key, slice] = SLICE;
  await deviceStorage.saveSession({ session: '1', texts: new Map([[key, JSON.stringify(slice)]]) });
  await journalStore.write({ puts: [WORK], deletes: [] });
  await dispatch({ type: PERSIST_CHAPTERS, chapters, isListed: true });
  await withOfflineDatabase(async (database) => {
    await noteArrival(database, SOUND, { name: 'a-1.mp3', size: 7, mark: 'v1' });
    await noteWhole(
      database,
      { address: SOUND, name: 'a-1.mp3' },
      { state: 'here', name: 'a-1.mp3', size: 7 },
    );
  });
  writeFileSync(path.join(FOLDER, `${name}.json`), `${JSON.stringify(readPhone(), undefined, 1)}\n`);
};

/**
 * Read while the tests are being defined, since `it.each` needs its cases then. Each file gives
 * one test, named without its extension.
 */
const names = readdirSync(FOLDER).map((file) => path.parse(file).name);
if (NEW_DEVICE) it('keeps what this version leaves on a phone', () => keepPhone(NEW_DEVICE));
else
  it.each(names)(
    'finds lessons, their files, slices and unsent work that phones held at %s',
    async (name) => {
      const held: HeldPhone = JSON.parse(readFileSync(path.join(FOLDER, `${name}.json`), 'utf8'));
      // Must come before `start`, so that the app finds these databases when it opens them.
      fillPhone(held);
      const store = start();
      await firstValueFrom(store.dispatch(store.restoreOfflineIndex()));
      const shown = store.seen.findLast(({ type }) => type === REHYDRATE_OFFLINE_FILES)?.payload;
      expect(shown).toMatchObject([{ url: SOUND, state: 'here', localFileName: 'a-1.mp3' }]);
      await store.dispatch({ type: PULL_LESSONS_FROM_DB, lessonId: 'fire' });
      expect(store.getState().lessonsChapters.chapters.has('fire')).toBe(true);
      // The first phones were kept without them.
      if (!held['journal.db']) return;
      expect(await store.journalStore.readAll()).toMatchObject([WORK]);
      // The slice went in as text and must come back parsed and equal. The draft above may have
      // gained fields since, which `toMatchObject` allows.
      expect(await store.deviceStorage.getMultipleItems([SLICE[0]])).toEqual([SLICE]);
    },
  );
