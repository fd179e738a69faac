const DATABASE_NAME = 'orva';
export type BrowserTable = 'values' | 'journal';

let opening: Promise<IDBDatabase> | undefined;
/** Once it is there, a transaction begins at once. */
let opened: IDBDatabase | undefined;

const openDatabase = (): Promise<IDBDatabase> => {
  opening ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASE_NAME, 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore('values');
      request.result.createObjectStore('journal');
    };
    request.onsuccess = () => {
      // The browser may close a database under storage pressure: the next use opens it again.
      request.result.onclose = () => {
        opening = undefined;
        opened = undefined;
      };
      opened = request.result;
      resolve(request.result);
    };
    request.onerror = () => reject(request.error);
    request.onblocked = () => reject(new Error('The browser database is blocked by another page.'));
  }).catch((error: unknown) => {
    opening = undefined;
    throw error;
  });
  return opening;
};

/** Runs `work` in one transaction and resolves when the browser has taken it over for good. */
export const inTransaction = async <Result>(
  table: BrowserTable,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => () => Result,
): Promise<Result> => {
  const database = opened ?? (await openDatabase());
  return new Promise<Result>((resolve, reject) => {
    const transaction = database.transaction(table, mode);
    const readResult = work(transaction.objectStore(table));
    transaction.oncomplete = () => resolve(readResult());
    transaction.onerror = () => reject(transaction.error);
    transaction.onabort = () =>
      reject(transaction.error ?? new Error('The browser database refused the change.'));
  });
};
