import { openDatabase } from './sql.native';

interface MockFile {
  key?: string;
  readonly statements: string[];
}
const mockFiles = new Map<string, MockFile>();
const mockSecrets = new Map<string, string>();

/** Like the library's: a connection reads an encrypted file only after it was given the file's key. */
const mockConnect = (name: string) => {
  const file = mockFiles.get(name) ?? { statements: [] };
  mockFiles.set(name, file);
  let key: string | undefined;
  const work = async (statement: string) => {
    const [, given] = /^PRAGMA key = (.*)$/.exec(statement) ?? [];
    if (given) {
      key = given;
      return;
    }
    file.key ??= key;
    if (file.key !== key) throw new Error('Error code 26: file is not a database');
    file.statements.push(statement);
  };
  const inTransaction = async (task: () => Promise<void>, run: typeof work) => {
    await run('BEGIN');
    await task();
    await run('COMMIT');
  };
  return {
    execAsync: work,
    runAsync: work,
    closeAsync: async () => {},
    withTransactionAsync: (task: () => Promise<void>) => inTransaction(task, work),
    withExclusiveTransactionAsync: (task: (inner: unknown) => Promise<void>) => {
      const other = mockConnect(name);
      return inTransaction(() => task(other), other.execAsync);
    },
  };
};
jest.mock('expo-sqlite', () => ({
  openDatabaseAsync: async (name: string) => mockConnect(name),
  deleteDatabaseAsync: async (name: string) => {
    mockFiles.delete(name);
  },
}));
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (name: string) => mockSecrets.get(name) ?? null,
  setItemAsync: async (name: string, value: string) => {
    mockSecrets.set(name, value);
  },
}));

it('keeps what a transaction writes into an encrypted database', async () => {
  const database = await openDatabase('work.db', { isEncrypted: true });
  await database.transaction((inner) => inner.execute('INSERT'));
  expect(mockFiles.get('work.db')?.statements.slice(-3)).toEqual(['BEGIN', 'INSERT', 'COMMIT']);
});

it('begins anew with a file whose key stayed on another phone', async () => {
  mockFiles.set('restored.db', { key: 'lost', statements: [] });
  const database = await openDatabase('restored.db', { isEncrypted: true });
  await database.execute('INSERT');
  expect(mockFiles.get('restored.db')?.statements).toContain('INSERT');
});
