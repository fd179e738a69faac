/*
 * Turns a set of journal changes into IndexedDB work on the `journal` store. New puts overwrite
 * whatever is stored, while follow-ups and deletes first read the record and go on only if its
 * `copy` still matches. The three kinds run side by side in transactions of their own, so one can
 * be kept when another fails. A kind with no items opens no transaction.
 */
import { handOver, inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import type { JournalChanges, JournalEntry, JournalStore } from './types';

const put = (entries: JournalChanges['puts']): Promise<void> =>
  inTransaction('journal', 'readwrite', (store) => {
    for (const entry of entries) store.put(entry, entry.key);
    handOver(store);
    return () => undefined;
  });

type Named = Pick<JournalEntry, 'key' | 'copy'>;

/** Another page may have gone on with a record since this one last looked: its copy stays. */
const changeKnown = <Item>(
  items: readonly Item[],
  nameOf: (item: Item) => Named,
  change: (store: IDBObjectStore, item: Item) => void,
): Promise<void> =>
  inTransaction('journal', 'readwrite', (store) => {
    items.forEach((item, index) => {
      const { key, copy } = nameOf(item);
      const request: IDBRequest<JournalEntry | undefined> = store.get(key);
      request.onsuccess = () => {
        // A missing record passes too: a follow-up is then written, and a delete finds nothing to
        // remove.
        if (!request.result || request.result.copy === copy) change(store, item);
        // Requests of one transaction answer in order, so the last answer comes after every change
        // has been asked for. An empty list would never get here.
        if (index === items.length - 1) handOver(store);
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
  write: async ({ puts, followUps = [], deletes }) => {
    await Promise.all([
      puts.length && put(puts),
      followUps.length &&
        changeKnown(
          followUps,
          ({ entry, copy }) => ({ key: entry.key, copy }),
          (store, { entry }) => store.put(entry, entry.key),
        ),
      deletes.length &&
        changeKnown(
          deletes,
          (entry) => entry,
          (store, { key }) => store.delete(key),
        ),
    ]);
  },
};
