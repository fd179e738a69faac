import { handOver, inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import { parseStoredText } from './parseStoredText';
import { type KeyValueStore, SESSION_KEY } from './types';

/** The browser's database: local storage would end at five million characters, and then fail in silence. */
export const webStorage: KeyValueStore = {
  setItem: (key, text) =>
    inTransaction('values', 'readwrite', (store) => {
      store.put(text, key);
      handOver(store);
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
      const write = (): void => {
        for (const key of removed) store.delete(key);
        for (const [key, text] of texts) store.put(text, key);
        if (session) store.put(session, SESSION_KEY);
        else store.delete(SESSION_KEY);
        handOver(store);
      };
      // A sign-in asks for nothing first: its answer would come late on a page that is drawing the home screen.
      if (onlyIn === undefined) {
        write();
        return () => true;
      }
      let isKept = true;
      const held: IDBRequest<string | undefined> = store.get(SESSION_KEY);
      held.onsuccess = () => {
        isKept = onlyIn === (held.result ?? '');
        if (isKept) write();
      };
      return () => isKept;
    }),
};

export const deviceStorage = webStorage;

/** The browser keeps nothing for this page: its user wants that, or the page that shows it stands elsewhere. */
export const isStorageRefused = (): boolean => {
  try {
    void globalThis.localStorage;
    return false;
  } catch {
    return true;
  }
};
