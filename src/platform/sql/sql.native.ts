import * as SecureStore from 'expo-secure-store';
import { openDatabaseAsync, type SQLiteDatabase, type SQLiteOpenOptions } from 'expo-sqlite';
import { createSecret } from '@/platform/identifiers/identifiers';
import { finishMending, isDamaged, saveReadable } from './mending.native';
import type { OpenDatabase, SqlDatabase, SqlValue } from './types';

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

/** The system wakes the app in the pocket too, where the phone is locked. */
const keepKey = (key: string): Promise<void> =>
  SecureStore.setItemAsync(ENCRYPTION_KEY, key, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK });

const readEncryptionKey = async (): Promise<string> => {
  const known = await SecureStore.getItemAsync(ENCRYPTION_KEY);
  if (known) {
    // Earlier versions kept it for unlocked phones alone.
    await keepKey(known).catch(() => {});
    return known;
  }
  const made = createSecret();
  await keepKey(made);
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

const connect = async (
  name: string,
  key: string | undefined,
  options?: SQLiteOpenOptions,
): Promise<SQLiteDatabase> => {
  const database = await openDatabaseAsync(name, options);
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

/**
 * Opens a database of the app. With `isEncrypted` its key lies in the phone's own key store. Work on it belongs in a
 * statement queue, else statements of others fall into a transaction.
 */
export const openDatabase = async (
  name: string,
  { isEncrypted = false }: { readonly isEncrypted?: boolean } = {},
): Promise<OpenDatabase> => {
  const key = isEncrypted ? await getEncryptionKey() : undefined;
  const open = (file: string): Promise<SQLiteDatabase> => connect(file, key, { useNewConnection: true });
  await finishMending(name);
  const database = await connect(name, key).catch(async (error: unknown) => {
    // It may also be a backup of another phone, whose key stayed there: nobody can read it any more.
    if (!(await isDamaged(name, error, open))) throw error;
    await saveReadable(name, error, open);
    return connect(name, key);
  });
  return {
    ...wrap(database),
    close: () => database.closeAsync(),
    mend: async (failure) => {
      if (!(await isDamaged(name, failure, open))) return false;
      await database.closeAsync();
      await saveReadable(name, failure, open);
      return true;
    },
  };
};
