import type { JournalEntry, JournalStore } from './types';

/** Keeps unsent work for as long as the page is there, where nothing may be written to the device. */
export const createMemoryJournal = (): JournalStore => {
  const entries = new Map<string, JournalEntry>();
  return {
    readAll: async () => [...entries.values()],
    // Only this page writes here: the copy is the one that is meant.
    write: async ({ puts, followUps = [], deletes }) => {
      for (const entry of [...puts, ...followUps.map((followUp) => followUp.entry)])
        entries.set(entry.key, entry);
      for (const { key } of deletes) entries.delete(key);
    },
  };
};
