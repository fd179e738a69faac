import { openDatabase } from '@/platform/sql/sql';
import type { SqlDatabase } from '@/platform/sql/types';
import { parseStoredText } from './parseStoredText';
import type { KeyValueStore } from './types';

let opening: Promise<SqlDatabase> | undefined;

const openValues = (): Promise<SqlDatabase> => {
  opening ??= openDatabase('values.db', { isEncrypted: true }).then(async (database) => {
    await database.execute(
      'CREATE TABLE IF NOT EXISTS "values" (key TEXT PRIMARY KEY NOT NULL, text TEXT NOT NULL)',
    );
    return database;
  });
  return opening;
};

/** The phone's encrypted store. */
export const persistanceStorage: KeyValueStore = {
  setItem: async (key, text) => {
    const database = await openValues();
    await database.execute('INSERT OR REPLACE INTO "values" (key, text) VALUES (?, ?)', [key, text]);
    return true;
  },
  getItem: async (key) => {
    const [entry] = await persistanceStorage.getMultipleItems([key]);
    return entry?.[1];
  },
  getMultipleItems: async (keys) => {
    const database = await openValues();
    const marks = keys.map(() => '?').join(', ');
    const rows = await database.query<{ key: string; text: string }>(
      `SELECT key, text FROM "values" WHERE key IN (${marks})`,
      keys,
    );
    const texts = new Map(rows.map((row) => [row.key, row.text]));
    return keys.map((key) => [key, parseStoredText(key, texts.get(key))] as const);
  },
};

export const deviceStorage = persistanceStorage;
