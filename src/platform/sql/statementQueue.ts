import type { SqlDatabase } from './types';

/** Opens a database when it is first needed, and does one piece of work after the other, as they were asked for. */
export const createStatementQueue = (open: () => Promise<SqlDatabase>) => {
  let database: Promise<SqlDatabase> | undefined;
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(work: (database: SqlDatabase) => Promise<Result>): Promise<Result> => {
    const result = last.then(async () => {
      database ??= open();
      try {
        return await work(await database);
      } catch (error) {
        // One that could not be opened gets another chance.
        await database.catch(() => {
          database = undefined;
        });
        throw error;
      }
    });
    last = result.catch(() => {});
    return result;
  };
};
