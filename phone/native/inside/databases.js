// Databases: each a file that is written whole at the end of a statement or transaction, so a killed app loses what it had
// not committed and nothing else. With a key, only the same key opens the file again.
(host, { SharedObject }) => {
  const { Buffer, SQL, crypto, device, fs, path } = host;

  const READS = /^\s*(select|pragma(?!\s+user_version\s*=))/i;
  const KEY = /pragma\s+key\s*=\s*"x'(\w+)'"/i;
  // With a key the seal is 22 bytes long: the word and 16 hex digits of the key's hash. It stands
  // in front of the database's own bytes.
  const sealOf = (key) =>
    key ? `SEALED${crypto.createHash('sha256').update(key).digest('hex').slice(0, 16)}` : '';

  class NativeDatabase extends SharedObject {
    /**
     * True from `begin` until `commit`, `end` or `rollback`; it holds back `write` for that time.
     */
    isChanging = false;
    constructor(address) {
      super();
      this.databasePath = decodeURI(address.replace('file://', ''));
      fs.mkdirSync(path.dirname(this.databasePath), { recursive: true });
    }
    /** Opened by the first statement: the key comes after the connection. */
    get sql() {
      // After `closeSync` the next statement lands here again and reads the file anew. A key must
      // be set before that first reading, since `read` checks the seal with it.
      this.engine ??= new SQL.Database(this.read());
      return this.engine;
    }
    read() {
      if (!fs.existsSync(this.databasePath)) return undefined;
      const whole = fs.readFileSync(this.databasePath);
      const seal = sealOf(this.key);
      const data = whole.subarray(seal.length);
      const isSealed = whole.subarray(0, seal.length).toString() === seal;
      // A wrong key fails the first test. Data that isn't empty must also start as SQLite files
      // do; a file with nothing behind its seal passes.
      if (!isSealed || (data.length && !data.subarray(0, 6).equals(Buffer.from('SQLite'))))
        throw new Error('Error code 26: file is not a database');
      return data;
    }
    write() {
      if (this.isChanging) return;
      host.needLife();
      const fresh = `${this.databasePath}.new`;
      // In sql.js, `export` frees the prepared statements, so rows still wanted must be collected
      // before this is called.
      fs.writeFileSync(fresh, Buffer.concat([Buffer.from(sealOf(this.key)), Buffer.from(this.sql.export())]));
      // Renaming comes last: if the app ends during the writing, the old file is still whole under
      // its name.
      fs.renameSync(fresh, this.databasePath);
    }
    needRoom(text) {
      // `commit` is refused here too, before it runs, so the transaction stays open and a
      // `rollback` can still end it.
      if (device.isDiskFull && !/^\s*(select|pragma|begin|rollback)/i.test(text))
        throw new Error('Error code 13: database or disk is full');
    }
    execSync(text) {
      const [, key] = KEY.exec(text) ?? [];
      if (key) {
        this.key = key;
        return;
      }
      this.needRoom(text);
      this.sql.exec(text);
      // The flags change only after the statement has succeeded. `commit` clears its flag before
      // `write`, so the whole transaction goes to the file in one go.
      if (/^\s*begin/i.test(text)) this.isChanging = true;
      if (/^\s*(commit|end|rollback)/i.test(text)) this.isChanging = false;
      if (!READS.test(text)) this.write();
    }
    prepareSync(statement, text) {
      statement.text = text;
      statement.inner = this.sql.prepare(text);
    }
    isInTransactionSync() {
      return this.isChanging;
    }
    closeSync() {
      this.engine?.close();
      this.engine = undefined;
    }
    initSync() {}
  }

  const toSql = (value) => (typeof value === 'boolean' ? Number(value) : value);

  class NativeStatement extends SharedObject {
    bind(values, blobs, isList) {
      const named = Object.entries({ ...values, ...blobs }).map(([name, value]) => [name, toSql(value)]);
      // For a list the names are indexes: values `{0: 'a'}` and blobs `{1: bytes}` become `['a',
      // bytes]`.
      const bound = isList ? [] : {};
      for (const [name, value] of named) bound[name] = value;
      this.inner.bind(bound);
    }
    runSync(database, values, blobs, isList) {
      database.needRoom(this.text);
      this.inner.reset();
      this.bind(values, blobs, isList);
      const firstRowValues = this.stepSync() ?? [];
      const changes = database.sql.getRowsModified();
      const [{ values: ids }] = database.sql.exec('select last_insert_rowid()');
      if (!READS.test(this.text)) {
        // To write the file ends all that is being read from it. A statement that is over would begin again.
        this.rest = [];
        // If `insert … returning` gives three rows, the first is in `firstRowValues` and the other
        // two land in `rest`.
        for (let row = firstRowValues.length ? this.stepSync() : null; row; row = this.stepSync())
          this.rest.push(row);
        database.write();
      }
      return { firstRowValues, changes, lastInsertRowId: ids[0][0] };
    }
    stepSync() {
      return this.inner.step() ? this.inner.get() : null;
    }
    getAllSync() {
      // Like the stepping below, `rest` lacks the first row, which `runSync` has already handed
      // out.
      if (this.rest) return this.rest;
      const rows = [];
      for (let row = this.stepSync(); row; row = this.stepSync()) rows.push(row);
      return rows;
    }
    getColumnNamesSync() {
      return this.inner.getColumnNames();
    }
    resetSync() {
      this.inner.reset();
    }
    finalizeSync() {
      this.inner.free();
    }
  }

  /** Each function also comes as one that is waited for. */
  for (const { prototype } of [NativeDatabase, NativeStatement])
    for (const name of Object.getOwnPropertyNames(prototype))
      if (name.endsWith('Sync'))
        prototype[name.replace(/Sync$/, 'Async')] = async function later(...values) {
          // Looked up at the call, and inside an async function, so what the Sync method throws
          // becomes a rejection.
          return this[name](...values);
        };

  return {
    ExpoSQLite: {
      NativeDatabase,
      NativeStatement,
      NativeSession: SharedObject,
      defaultDatabaseDirectory: path.join(device.folder, 'SQLite'),
      bundledExtensions: {},
      ensureDatabasePathExistsSync: () => {},
      ensureDatabasePathExistsAsync: async () => {},
      deleteDatabaseAsync: async (file) => fs.rmSync(file),
    },
  };
};
