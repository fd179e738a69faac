export type SqlValue = string | number | null;

export interface SqlDatabase {
  execute(statement: string, values?: readonly SqlValue[]): Promise<void>;
  query<Row>(statement: string, values?: readonly SqlValue[]): Promise<readonly Row[]>;
  /** All of it is kept, or nothing. */
  transaction(work: (database: SqlDatabase) => Promise<void>): Promise<void>;
}
