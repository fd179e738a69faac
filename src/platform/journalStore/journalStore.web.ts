import { handOver, inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import type { JournalEntry, JournalStore } from './types';

export const journalStore: JournalStore = {
  readAll: () =>
    inTransaction('journal', 'readonly', (store) => {
      const request: IDBRequest<JournalEntry[]> = store.getAll();
      return () => request.result;
    }),
  write: ({ puts, deletes }) =>
    inTransaction('journal', 'readwrite', (store) => {
      for (const key of deletes) store.delete(key);
      for (const entry of puts) store.put(entry, entry.key);
      handOver(store);
      return () => undefined;
    }),
};
