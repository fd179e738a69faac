/** @jest-environment node */
import type { SqlDatabase } from '@/platform/sql/types';
import { deviceStorage } from './keyValueStore.native';
import { SESSION_KEY } from './types';

const mockStatements: string[] = [];

/** What the phone's database does, in memory. */
const mockOpen = async (): Promise<SqlDatabase> => {
  // Real SQLite runs here, so the SQL text itself is put to the test.
  const initSqlJs: typeof import('sql.js').default = require('sql.js/dist/sql-wasm-inline.js');
  const database = new (await initSqlJs()).Database();
  const wrapped: SqlDatabase = {
    execute: async (statement, values = []) => {
      mockStatements.push(statement);
      database.run(statement, [...values]);
    },
    query: async <Row>(statement: string, values: readonly (string | number | null)[] = []) => {
      mockStatements.push(statement);
      const prepared = database.prepare(statement, [...values]);
      const rows: Row[] = [];
      while (prepared.step()) rows.push(prepared.getAsObject() as Row);
      return rows;
    },
    // Hands over the same connection without BEGIN or COMMIT: the tests see which statements run,
    // not a rollback.
    transaction: (work) => work(wrapped),
  };
  return wrapped;
};
jest.mock('@/platform/sql/sql', () => ({ openDatabase: () => mockOpen() }));

/**
 * Absent keys come back as undefined, which `toEqual` treats like a missing property.
 */
const read = async () => Object.fromEntries(await deviceStorage.getMultipleItems(['a', 'b', SESSION_KEY]));

it('takes a sign-in at one go, and nothing from a session that the device no longer holds', async () => {
  await read();
  // The read before this has the table created, so only the statements of `saveSession` are
  // counted from here.
  mockStatements.length = 0;
  const texts = new Map([
    ['a', '1'],
    ['b', '2'],
  ]);
  await deviceStorage.saveSession({ session: '10', texts });
  // Two texts and the session travel in one INSERT with three rows.
  expect(mockStatements).toHaveLength(1);
  expect(await read()).toEqual({ a: 1, b: 2, [SESSION_KEY]: 10 });

  const later = new Map([['a', '3']]);
  // The device holds 10, so a save meant for 9 returns false and leaves `a` at 1; the next one
  // names 10 and sets it to 3.
  expect(await deviceStorage.saveSession({ session: '9', onlyIn: '9', texts: later })).toBe(false);
  expect(await deviceStorage.saveSession({ session: '10', onlyIn: '10', texts: later })).toBe(true);
  expect(await read()).toEqual({ a: 3, b: 2, [SESSION_KEY]: 10 });

  // An empty session removes its own key along with `a`, and with no texts left no INSERT follows.
  await deviceStorage.saveSession({ session: '', onlyIn: '10', texts: new Map(), removed: ['a'] });
  expect(await read()).toEqual({ b: 2 });
});
