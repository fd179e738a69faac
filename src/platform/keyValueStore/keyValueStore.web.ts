import { inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import { parseStoredText } from './parseStoredText';
import type { KeyValueStore } from './types';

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
};

export const deviceStorage = webStorage;
