import * as SecureStore from 'expo-secure-store';
import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { createSecret } from '@/platform/identifiers/identifiers';
import type { SqlDatabase, SqlValue } from './types';

const ENCRYPTION_KEY = 'database-key';

const wrap = (database: SQLiteDatabase): SqlDatabase => ({
  execute: async (statement, values = []) => {
    await database.runAsync(statement, [...values]);
  },
  query: <Row>(statement: string, values: readonly SqlValue[] = []) =>
    database.getAllAsync<Row>(statement, [...values]),
  // The library's exclusive transactions run on a connection of their own, which doesn't have the key.
  transaction: (work) => database.withTransactionAsync(() => work(wrap(database))),
});

const readEncryptionKey = async (): Promise<string> => {
  const known = await SecureStore.getItemAsync(ENCRYPTION_KEY);
  if (known) return known;
  const made = createSecret();
  await SecureStore.setItemAsync(ENCRYPTION_KEY, made);
  return made;
};

let encryptionKey: Promise<string> | undefined;

/** Databases that open side by side at the first start must not each make a key. */
const getEncryptionKey = (): Promise<string> => {
  encryptionKey ??= readEncryptionKey().catch((error: unknown) => {
    encryptionKey = undefined;
    throw error;
  });
  return encryptionKey;
};

const connect = async (name: string, key: string | undefined): Promise<SQLiteDatabase> => {
  const database = await openDatabaseAsync(name);
  try {
    // The key is hexadecimal text of our own making, so it can stand in the statement: it takes no bound values.
    if (key) await database.execAsync(`PRAGMA key = "x'${key}'"`);
    await database.execAsync('PRAGMA journal_mode = WAL');
    return database;
  } catch (error) {
    // The library hands out an open connection again, with whatever is wrong with it.
    await database.closeAsync();
    throw error;
  }
};

const isUnreadable = (error: unknown): boolean => /not a database/i.test(String(error));

/**
 * Opens a database of the app. With `isEncrypted` its key lies in the phone's own key store. Work on it belongs in a
 * statement queue, else statements of others fall into a transaction.
 */
export const openDatabase = async (
  name: string,
  { isEncrypted = false }: { readonly isEncrypted?: boolean } = {},
): Promise<SqlDatabase> => {
  const key = isEncrypted ? await getEncryptionKey() : undefined;
  try {
    return wrap(await connect(name, key));
  } catch (error) {
    if (!isUnreadable(error)) throw error;
    // A backup brings the file to another phone, but not the key: nobody can read it any more, and none could be saved.
    await deleteDatabaseAsync(name);
    return wrap(await connect(name, key));
  }
};
