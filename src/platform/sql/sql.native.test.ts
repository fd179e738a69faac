/** @jest-environment node */
import type { Database, SqlJsStatic } from 'sql.js';
import { openDatabase } from './sql.native';
import { createStatementQueue } from './statementQueue';

interface MockFile {
  key?: string;
  bytes?: Uint8Array;
}
/**
 * Outlives the connections: opening a name again finds what an earlier connection wrote. Each test
 * uses names of its own, so they don't meet.
 */
const mockFiles = new Map<string, MockFile>();
const mockSecrets = new Map<string, string>();
let mockSql: SqlJsStatic;

/** Like the library's: a connection reads an encrypted file only after it was given the file's key. */
const mockConnect = (name: string) => {
  const file = mockFiles.get(name) ?? {};
  mockFiles.set(name, file);
  let key: string | undefined;
  let engine: Database | undefined;
  let isChanging = false;
  const getEngine = (): Database => {
    // The first connection to use a new file sets its key, and later ones must give the same.
    // Without encryption both stay undefined and match.
    file.key ??= key;
    if (file.key !== key) throw new Error('Error code 26: file is not a database');
    engine ??= new mockSql.Database(file.bytes);
    return engine;
  };
  const run = async (statement: string, values: readonly never[] = []) => {
    const [, given] = /^PRAGMA key = (.*)$/.exec(statement) ?? [];
    if (given) {
      key = given;
      return [];
    }
    const prepared = getEngine().prepare(statement, [...values]);
    const rows: object[] = [];
    while (prepared.step()) rows.push(prepared.getAsObject());
    prepared.free();
    if (statement === 'BEGIN') isChanging = true;
    if (/^(COMMIT|ROLLBACK)$/.test(statement)) isChanging = false;
    // Exporting makes sql.js close and reopen its database, which would end a running transaction.
    // So changes reach the file only outside of one; COMMIT clears the flag just above and is
    // therefore exported itself.
    if (!isChanging && !/^(SELECT|PRAGMA)/.test(statement)) file.bytes = getEngine().export();
    return rows;
  };
  return {
    execAsync: run,
    runAsync: run,
    getAllAsync: run,
    closeAsync: async () => engine?.close(),
    withTransactionAsync: async (task: () => Promise<void>) => {
      await run('BEGIN');
      await task();
      await run('COMMIT');
    },
  };
};
jest.mock('expo-sqlite', () => ({ openDatabaseAsync: async (name: string) => mockConnect(name) }));
jest.mock('./databaseFiles', () => ({
  hasDatabase: (name: string) => mockFiles.has(name),
  deleteDatabase: async (name: string) => void mockFiles.delete(name),
  // The key moves along with the bytes, or the moved file could not be read under its new name.
  moveDatabase: async (from: string, to: string) => {
    mockFiles.set(to, mockFiles.get(from) ?? {});
    mockFiles.delete(from);
  },
}));
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (name: string) => mockSecrets.get(name) ?? null,
  setItemAsync: async (name: string, value: string) => {
    mockSecrets.set(name, value);
  },
}));
jest.mock('@/platform/crashReporting/crashReporting');

beforeAll(async () => {
  const initSqlJs: typeof import('sql.js').default = require('sql.js/dist/sql-wasm-inline.js');
  mockSql = await initSqlJs();
});

/**
 * The table is created at each opening, so that a file begun anew can be used at once.
 */
const openWork = (name: string) =>
  createStatementQueue(async () => {
    const database = await openDatabase(name, { isEncrypted: true });
    await database.execute('CREATE TABLE IF NOT EXISTS work (id TEXT PRIMARY KEY, text TEXT)');
    return database;
  });

it('begins anew with a file whose key stayed on another phone', async () => {
  // The key 'lost' matches none that a connection gives, so the first real statement throws, as
  // with a file restored from elsewhere.
  mockFiles.set('restored.db', { key: 'lost', bytes: new Uint8Array(9000).fill(7) });
  const withWork = openWork('restored.db');
  await withWork((database) => database.execute("INSERT INTO work VALUES ('one', 'text')"));
  expect(await withWork((database) => database.query('SELECT id FROM work'))).toEqual([{ id: 'one' }]);
});

it.each(['read', 'write'])('saves what lies around a damaged place that a %s has met', async (kind) => {
  const name = `${kind}.db`;
  const ids = Array.from({ length: 400 }, (_none, id) => `id ${id}`);
  const fill = openWork(name);
  await fill((database) =>
    database.transaction(async (inner) => {
      for (const id of ids) await inner.execute('INSERT INTO work VALUES (?, ?)', [id, 'text '.repeat(50)]);
    }),
  );
  // Pages have 4,096 bytes each. The table's own tree begins on the second one.
  mockFiles.get(name)?.bytes?.fill(7, 12 * 4096, 14 * 4096);

  const withWork = openWork(name);
  if (kind === 'write')
    await withWork((database) => database.execute("UPDATE work SET text = 'new' WHERE text <> 'new'"));
  // Takes all columns on purpose: the ids alone could be read from the primary key's index,
  // without touching the table's damaged pages.
  const rows = await withWork((database) => database.query<{ id: string }>('SELECT * FROM work'));
  const kept = rows.map(({ id }) => id);
  // A row takes some 260 bytes, so a page holds about 15 and two damaged pages cost about 30 of
  // 400 at most. Fewer than 400 proves that the damage hit rows at all.
  expect(kept.length).toBeGreaterThan(350);
  expect(kept.length).toBeLessThan(400);
  // The first and the last row lie on either side of the gap, so reading must have gone on behind
  // it.
  expect([kept.includes('id 0'), kept.includes('id 399')]).toEqual([true, true]);

  await withWork((database) => database.execute("INSERT INTO work VALUES ('new', '')"));
  // Reads through another connection, which shows that the new row reached the file.
  expect(
    await openWork(name)((database) => database.query("SELECT id FROM work WHERE id = 'new'")),
  ).toHaveLength(1);
});

it('opens a damaged database anew that a full phone could not mend', async () => {
  let isFull = true;
  const withWork = createStatementQueue(async () => {
    const database = await openDatabase('full.db');
    if (!isFull) return database;
    // Only the opening looks at `isFull`: a database wrapped here goes on failing after the flag
    // changes. The second read therefore succeeds only if the queue opens the database again.
    return {
      ...database,
      query: () => Promise.reject(new Error('malformed')),
      mend: () => Promise.reject(new Error('The disk is full')),
    };
  });
  const read = () => withWork((database) => database.query('SELECT 1 AS one'));
  await expect(read()).rejects.toThrow('full');
  isFull = false;
  expect(await read()).toEqual([{ one: 1 }]);
});
