import { openDatabase } from '@/platform/sql/sql';
import type { SqlDatabase } from '@/platform/sql/types';
import type { JournalEntry, JournalStore } from './types';

let opening: Promise<SqlDatabase> | undefined;

const openJournal = (): Promise<SqlDatabase> => {
  opening ??= openDatabase('journal.db', { isEncrypted: true }).then(async (database) => {
    await database.execute(
      `CREATE TABLE IF NOT EXISTS journal (key TEXT PRIMARY KEY NOT NULL, owner TEXT NOT NULL, slice TEXT NOT NULL,
        field TEXT NOT NULL, id TEXT NOT NULL, text TEXT NOT NULL, savedAt INTEGER NOT NULL)`,
    );
    return database;
  });
  return opening;
};

export const journalStore: JournalStore = {
  readAll: async () => (await openJournal()).query<JournalEntry>('SELECT * FROM journal'),
  write: async ({ puts, deletes }) => {
    const database = await openJournal();
    await database.transaction(async (transaction) => {
      for (const key of deletes) await transaction.execute('DELETE FROM journal WHERE key = ?', [key]);
      for (const entry of puts) {
        await transaction.execute(
          `INSERT OR REPLACE INTO journal (key, owner, slice, field, id, text, savedAt)
            VALUES (?, ?, ?, ?, ?, ?, ?)`,
          [entry.key, entry.owner, entry.slice, entry.field, entry.id, entry.text, entry.savedAt],
        );
      }
    });
  },
};
