import * as SecureStore from 'expo-secure-store';
import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { createSecret } from '@/platform/identifiers/identifiers';
import type { SqlDatabase, SqlValue } from './types';

const ENCRYPTION_KEY = 'database-key';

const wrap = (database: SQLiteDatabase): SqlDatabase => ({
  execute: async (statement, values = []) => {
    await database.runAsync(statement, [...values]);
  },
  query: <Row>(statement: string, values: readonly SqlValue[] = []) =>
    database.getAllAsync<Row>(statement, [...values]),
  transaction: (work) => database.withExclusiveTransactionAsync((inner) => work(wrap(inner))),
});

const readEncryptionKey = async (): Promise<string> => {
  const known = await SecureStore.getItemAsync(ENCRYPTION_KEY);
  if (known) return known;
  const made = createSecret();
  await SecureStore.setItemAsync(ENCRYPTION_KEY, made);
  return made;
};

let encryptionKey: Promise<string> | undefined;

/** Opens a database of the app. With `isEncrypted` its key lies in the phone's own key store. */
export const openDatabase = async (
  name: string,
  { isEncrypted = false }: { readonly isEncrypted?: boolean } = {},
): Promise<SqlDatabase> => {
  const database = await openDatabaseAsync(name);
  if (isEncrypted) {
    encryptionKey ??= readEncryptionKey();
    // The key is hexadecimal text of our own making, so it can stand in the statement: it takes no bound values.
    await database.execAsync(`PRAGMA key = "x'${await encryptionKey}'"`);
  }
  await database.execAsync('PRAGMA journal_mode = WAL');
  return wrap(database);
};
