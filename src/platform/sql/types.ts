export type SqlValue = string | number | null;

export interface SqlDatabase {
  execute(statement: string, values?: readonly SqlValue[]): Promise<void>;
  query<Row>(statement: string, values?: readonly SqlValue[]): Promise<readonly Row[]>;
  /** All of it is kept, or nothing. */
  transaction(work: (database: SqlDatabase) => Promise<void>): Promise<void>;
}

/** A database that lies in a file. */
export interface OpenDatabase extends SqlDatabase {
  /**
   * Ask it about each failure. Where the file is damaged, a new one takes its place with all that could still be read, and
   * the answer is true: the database is closed then, and has to be opened anew.
   */
  mend(failure: unknown): Promise<boolean>;
  close(): Promise<void>;
}
