/*
 * Turns all that IndexedDB holds into a plain object that survives JSON, and builds databases
 * again from such an object. Both work on the global indexedDB and wait for their requests through
 * one small promise helper.
 */
import { IDBFactory } from 'fake-indexeddb';

/** What a browser holds: the entries of each table of each database, as the app itself has written them. */
export type HeldDatabases = Readonly<
  Record<string, Readonly<Record<string, readonly (readonly [string, unknown])[]>>>
>;

const whenDone = <Result>(request: IDBRequest<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

export const readDatabases = async (): Promise<HeldDatabases> => {
  const held: Record<string, HeldDatabases[string]> = {};
  for (const { name = '' } of await indexedDB.databases()) {
    // Opened without a version, a database keeps the one it has, so no upgrade runs.
    const database = await whenDone(indexedDB.open(name));
    const tables = [...database.objectStoreNames].map(async (table) => {
      const store = database.transaction(table).objectStore(table);
      // Both lists come in key order from one transaction, so the same index pairs a key with its
      // value.
      const [keys, values] = await Promise.all([whenDone(store.getAllKeys()), whenDone(store.getAll())]);
      return [table, keys.map((key, index) => [String(key), values[index]] as const)] as const;
    });
    held[name] = Object.fromEntries(await Promise.all(tables));
    database.close();
  }
  return held;
};

/** Takes the place of whatever was there. */
export const fillDatabases = async (held: HeldDatabases): Promise<void> => {
  globalThis.indexedDB = new IDBFactory();
  for (const [name, tables] of Object.entries(held)) {
    const opening = indexedDB.open(name, 1);
    // Object stores can be created only while an upgrade runs, so the handler is set before the
    // opening is awaited.
    opening.onupgradeneeded = () => {
      for (const [table, entries] of Object.entries(tables)) {
        const store = opening.result.createObjectStore(table);
        for (const [key, value] of entries) store.put(value, key);
      }
    };
    (await whenDone(opening)).close();
  }
};
