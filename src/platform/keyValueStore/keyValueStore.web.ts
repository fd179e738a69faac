import { inTransaction } from '@/platform/browserDatabase/browserDatabase.web';
import { parseStoredText } from './parseStoredText';
import type { KeyValueStore } from './types';

let waiting = new Map<string, string>();
let nextWrite: Promise<void> | undefined;

/** All that one event saves goes into one transaction: dozens of them would still be under way when the page closes. */
const writeWaiting = (): Promise<void> => {
  const batch = waiting;
  waiting = new Map();
  nextWrite = undefined;
  return inTransaction('values', 'readwrite', (store) => {
    for (const [key, text] of batch) store.put(text, key);
    return () => undefined;
  });
};

/** The browser's database: local storage would end at five million characters, and then fail in silence. */
export const webStorage: KeyValueStore = {
  setItem: (key, text) => {
    waiting.set(key, text);
    nextWrite ??= Promise.resolve().then(writeWaiting);
    return nextWrite.then(() => true);
  },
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
