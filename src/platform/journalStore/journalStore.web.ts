import { handOver, inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import type { JournalChanges, JournalEntry, JournalStore } from './types';

const put = (entries: JournalChanges['puts']): Promise<void> =>
  inTransaction('journal', 'readwrite', (store) => {
    for (const entry of entries) store.put(entry, entry.key);
    handOver(store);
    return () => undefined;
  });

/** Another page may have gone on with a record since this one last looked: its copy stays. */
const remove = (entries: JournalChanges['deletes']): Promise<void> =>
  inTransaction('journal', 'readwrite', (store) => {
    entries.forEach(({ key, copy }, index) => {
      const kept: IDBRequest<JournalEntry | undefined> = store.get(key);
      kept.onsuccess = () => {
        if (kept.result?.copy === copy) store.delete(key);
        if (index === entries.length - 1) handOver(store);
      };
    });
    return () => undefined;
  });

export const journalStore: JournalStore = {
  readAll: () =>
    inTransaction('journal', 'readonly', (store) => {
      const request: IDBRequest<JournalEntry[]> = store.getAll();
      return () => request.result;
    }),
  write: async ({ puts, deletes }) => {
    await Promise.all([puts.length && put(puts), deletes.length && remove(deletes)]);
  },
};
