/**
 * A database for each table. A browser that is killed while two tables of one database are being written takes the whole
 * database for damaged at its next start, and deletes it. Besides, a record that waits never queues behind a large save.
 */
const DATABASES = { journal: 'orva', values: 'orva-values' } as const;
type BrowserTable = keyof typeof DATABASES;

/** Tells that the values of earlier versions, which stood beside the journal, have moved. */
const HAS_MOVED = 'has-moved';

const opening = new Map<BrowserTable, Promise<IDBDatabase>>();
/** Once it is there, a transaction begins at once. */
const opened = new Map<BrowserTable, IDBDatabase>();

const connect = (table: BrowserTable): Promise<IDBDatabase> =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASES[table], 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore('values');
      if (table === 'journal') request.result.createObjectStore('journal');
    };
    request.onsuccess = () => {
      // The browser may close a database under storage pressure: the next use opens it again.
      request.result.onclose = () => {
        opening.delete(table);
        opened.delete(table);
      };
      resolve(request.result);
    };
    request.onerror = () => reject(request.error);
    request.onblocked = () => reject(new Error('The browser database is blocked by another page.'));
  });

const transact = <Result>(
  database: IDBDatabase,
  storeName: string,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => () => Result,
): Promise<Result> =>
  new Promise<Result>((resolve, reject) => {
    const transaction = database.transaction(storeName, mode);
    const readResult = work(transaction.objectStore(storeName));
    transaction.oncomplete = () => resolve(readResult());
    transaction.onerror = () => reject(transaction.error);
    transaction.onabort = () =>
      reject(transaction.error ?? new Error('The browser database refused the change.'));
  });

const bringOldValues = async (database: IDBDatabase): Promise<void> => {
  const hasMoved = await transact(database, 'values', 'readonly', (store) => {
    const mark = store.get(HAS_MOVED);
    return () => Boolean(mark.result);
  });
  if (hasMoved) return;
  const old = await openDatabase('journal');
  const values = await transact(old, 'values', 'readonly', (store) => {
    const [keys, all] = [store.getAllKeys(), store.getAll()];
    return () => keys.result.map((key, index) => [key, all.result[index]] as const);
  });
  await transact(database, 'values', 'readwrite', (store) => {
    for (const [key, value] of values) store.put(value, key);
    store.put(true, HAS_MOVED);
    return () => undefined;
  });
  if (!values.length) return;
  await transact(old, 'values', 'readwrite', (store) => {
    store.clear();
    return () => undefined;
  });
};

const openDatabase = (table: BrowserTable): Promise<IDBDatabase> => {
  const known = opening.get(table);
  if (known) return known;
  const attempt = connect(table).then(async (database) => {
    if (table === 'values') await bringOldValues(database);
    opened.set(table, database);
    return database;
  });
  opening.set(table, attempt);
  attempt.catch(() => opening.delete(table));
  return attempt;
};

/**
 * Call it after the last change of a transaction: the browser then finishes it by itself, though the page may be too busy
 * to hear of it, or end in this moment.
 */
export const handOver = ({ transaction }: IDBObjectStore): void => {
  // Older browsers wait until the page has nothing to add.
  transaction.commit?.();
};

/** Runs `work` in one transaction and resolves when the browser has taken it over for good. */
export const inTransaction = async <Result>(
  table: BrowserTable,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => () => Result,
): Promise<Result> => transact(opened.get(table) ?? (await openDatabase(table)), table, mode, work);
