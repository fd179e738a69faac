import type { OpenDatabase, SqlDatabase } from './types';

/**
 * Opens a database when it is first needed, and does one piece of work after the other, as they were asked for. Work that
 * met a damaged file is done again on what could be saved of it.
 */
export const createStatementQueue = (open: () => Promise<OpenDatabase>) => {
  let database: OpenDatabase | undefined;
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(work: (database: SqlDatabase) => Promise<Result>): Promise<Result> => {
    const attempt = async (): Promise<Result> => {
      // One that could not be opened gets another chance.
      database ??= await open();
      return work(database);
    };
    const result = last.then(async () => {
      try {
        return await attempt();
      } catch (error) {
        const isMended = await database?.mend(error).catch((reason: unknown) => {
          // It may be closed by now.
          database = undefined;
          throw reason;
        });
        if (!isMended) throw error;
        database = undefined;
        return attempt();
      }
    });
    last = result.catch(() => {});
    return result;
  };
};
