import { inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import { parseStoredText } from './parseStoredText';
import { type KeyValueStore, SESSION_KEY } from './types';

/** The browser's database: local storage would end at five million characters, and then fail in silence. */
export const webStorage: KeyValueStore = {
  setItem: (key, text) =>
    inTransaction('values', 'readwrite', (store) => {
      store.put(text, key);
      return () => true;
    }),
  getItem: async (key) => {
    const [entry] = await webStorage.getMultipleItems([key]);
    return entry?.[1];
  },
  getMultipleItems: (keys) =>
    inTransaction('values', 'readonly', (store) => {
      const requests = keys.map((key) => [key, store.get(key)] as const);
      return () => requests.map(([key, request]) => [key, parseStoredText(key, request.result)] as const);
    }),
  saveSession: ({ session, onlyIn, texts, removed = [] }) =>
    inTransaction('values', 'readwrite', (store) => {
      let isKept = true;
      const held: IDBRequest<string | undefined> = store.get(SESSION_KEY);
      held.onsuccess = () => {
        isKept = onlyIn === undefined || onlyIn === (held.result ?? '');
        if (!isKept) return;
        for (const key of removed) store.delete(key);
        for (const [key, text] of texts) store.put(text, key);
        if (!session) store.delete(SESSION_KEY);
        else if (session !== held.result) store.put(session, SESSION_KEY);
      };
      return () => isKept;
    }),
};

export const deviceStorage = webStorage;
