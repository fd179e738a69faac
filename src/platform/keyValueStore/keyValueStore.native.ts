import { openDatabase } from '@/platform/sql/sql';
import { createStatementQueue } from '@/platform/sql/statementQueue';
import { parseStoredText } from './parseStoredText';
import type { KeyValueStore } from './types';

const withValues = createStatementQueue(async () => {
  const database = await openDatabase('values.db', { isEncrypted: true });
  await database.execute(
    'CREATE TABLE IF NOT EXISTS "values" (key TEXT PRIMARY KEY NOT NULL, text TEXT NOT NULL)',
  );
  return database;
});

/** The phone's encrypted store. */
export const persistanceStorage: KeyValueStore = {
  setItem: async (key, text) => {
    await withValues((database) =>
      database.execute('INSERT OR REPLACE INTO "values" (key, text) VALUES (?, ?)', [key, text]),
    );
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
    const texts = new Map(rows.map((row) => [row.key, row.text]));
    return keys.map((key) => [key, parseStoredText(key, texts.get(key))] as const);
  },
};

export const deviceStorage = persistanceStorage;
