/*
 * Keeps the journal of the phone app in an encrypted database, one row for each key. Both methods
 * reach it through `withJournal`, whose opening step prepares the table. A write is one
 * transaction: deletes first, then puts, then the entries of the follow-ups.
 */
import { openDatabase } from '@/platform/sql/sql';
import { createStatementQueue } from '@/platform/sql/statementQueue';
import type { JournalEntry, JournalStore } from './types';

const withJournal = createStatementQueue(async () => {
  const database = await openDatabase('journal.db', { isEncrypted: true });
  // Made without `answer`, which the ALTER below adds to new tables as well. Once the column
  // exists that statement fails, and the catch lets the opening go on.
  await database.execute(
    `CREATE TABLE IF NOT EXISTS journal (key TEXT PRIMARY KEY NOT NULL, owner TEXT NOT NULL, slice TEXT NOT NULL,
      field TEXT NOT NULL, id TEXT NOT NULL, text TEXT NOT NULL, savedAt INTEGER NOT NULL)`,
  );
  // A journal of an earlier version has no such column yet.
  await database.execute('ALTER TABLE journal ADD COLUMN answer TEXT').catch(() => {});
  return database;
});

export const journalStore: JournalStore = {
  readAll: () => withJournal((database) => database.query<JournalEntry>('SELECT * FROM journal')),
  write: ({ puts, followUps = [], deletes }) =>
    withJournal((database) =>
      database.transaction(async (transaction) => {
        // Nobody else writes here: the copy is the one that is meant.
        for (const { key } of deletes) await transaction.execute('DELETE FROM journal WHERE key = ?', [key]);
        // The order decides for equal keys: a put outlasts a delete, and a follow-up's entry
        // replaces a put.
        for (const entry of [...puts, ...followUps.map((followUp) => followUp.entry)]) {
          // Replaces the whole row, so an entry without an answer also clears the one stored
          // before.
          await transaction.execute(
            `INSERT OR REPLACE INTO journal (key, owner, slice, field, id, text, savedAt, answer)
              VALUES (?, ?, ?, ?, ?, ?, ?, ?)`,
            [
              entry.key,
              entry.owner,
              entry.slice,
              entry.field,
              entry.id,
              entry.text,
              entry.savedAt,
              entry.answer ?? null,
            ],
          );
        }
      }),
    ),
};
