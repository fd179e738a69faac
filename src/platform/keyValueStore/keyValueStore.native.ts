/*
 * Keeps texts as rows of one table in an encrypted SQLite database, reached through a single
 * statement queue that opens it and creates the table. Reads go through `getMultipleItems`, which
 * parses each text as JSON. `saveSession` compares the held session first, then writes texts and
 * session together, and removes keys in the same transaction where there are some to remove.
 */
import { openDatabase } from '@/platform/sql/sql';
import { createStatementQueue } from '@/platform/sql/statementQueue';
import type { SqlDatabase } from '@/platform/sql/types';
import { parseStoredText } from './parseStoredText';
import { joinPieces, type KeyValueStore, SESSION_KEY } from './types';

const withValues = createStatementQueue(async () => {
  const database = await openDatabase('values.db', { isEncrypted: true });
  await database.execute(
    'CREATE TABLE IF NOT EXISTS "values" (key TEXT PRIMARY KEY NOT NULL, text TEXT NOT NULL)',
  );
  return database;
});

const SET = 'INSERT OR REPLACE INTO "values" (key, text) VALUES ';
const REMOVE = 'DELETE FROM "values" WHERE key = ?';

/** The phone's encrypted store. */
export const persistanceStorage: KeyValueStore = {
  setItem: async (key, text) => {
    await withValues((database) => database.execute(`${SET}(?, ?)`, [key, text]));
    return true;
  },
  getItem: async (key) => {
    const [entry] = await persistanceStorage.getMultipleItems([key]);
    return entry?.[1];
  },
  getMultipleItems: async (keys) => {
    const marks = keys.map(() => '?').join(', ');
    const rows = await withValues((database) =>
      database.query<{ key: string; text: string }>(
        `SELECT key, text FROM "values" WHERE key IN (${marks})`,
        keys,
      ),
    );
    // SQL promises no order for the rows and gives none for a missing key; the map restores one
    // entry per requested key, in the order asked.
    const texts = new Map(rows.map((row) => [row.key, row.text]));
    return keys.map((key) => [key, parseStoredText(key, texts.get(key))] as const);
  },
  saveSession: ({ session, onlyIn, texts, removed = [] }) =>
    withValues(async (database) => {
      if (onlyIn !== undefined) {
        const [held] = await database.query<{ text: string }>('SELECT text FROM "values" WHERE key = ?', [
          SESSION_KEY,
        ]);
        // No stored session counts as the empty string, so an empty `onlyIn` means "only while
        // nobody is signed in".
        if (onlyIn !== (held?.text ?? '')) return false;
      }
      const written = [...texts].map(([key, text]) => [key, joinPieces(text)]);
      const kept = session ? [...written, [SESSION_KEY, session]] : written;
      // Without a session its key is always among those that go. So `gone` is empty only when
      // `kept` has at least the session row, and the single INSERT never lacks values.
      const gone = session ? removed : [...removed, SESSION_KEY];
      // Two texts and a session give three `(?, ?)` groups and six values.
      const put = (into: SqlDatabase): Promise<void> =>
        into.execute(SET + kept.map(() => '(?, ?)').join(', '), kept.flat());
      // A sign-in is one statement: between two, the app may draw a whole screen, and be closed there.
      if (!gone.length) await put(database);
      else
        await database.transaction(async (transaction) => {
          // Removal comes first: a key that is also in `texts` ends up written.
          for (const key of gone) await transaction.execute(REMOVE, [key]);
          // A sign-out without texts has nothing to insert, and VALUES without a row is a syntax
          // error.
          if (kept.length) await put(transaction);
        });
      return true;
    }),
};

export const deviceStorage = persistanceStorage;

/** A phone's app has a place of its own. */
export const isStorageRefused = (): boolean => false;
