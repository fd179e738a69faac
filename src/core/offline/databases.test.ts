/*
 * Runs the real reducers and database middlewares against an SQL database in memory, to show what
 * survives a restart of the app. Each call of start builds a new store, while the databases stay
 * in mockDatabases, so a second store stands for the app opened again. The tests write through one
 * store, read through the next, and look at the actions that went by.
 */
import { TextDecoder, TextEncoder } from 'node:util';
import { waitFor } from '@testing-library/react';
import { lastValueFrom } from 'rxjs';
import type { Database } from 'sql.js';
import {
  FETCH_FILES,
  FETCH_LESSON_CHAPTERS,
  LOGOUT,
  PERSIST_CHAPTERS,
  PULL_INITIAL_LESSON_FROM_DB,
  PULL_LESSONS_FROM_DB,
  PUT_OFFLINE_FILE_TO_DOWNLOAD_LIST,
  REHYDRATE_OFFLINE_FILES,
  REMOVE_OFFLINE_FILE_DEFINITLY,
  SAVE_CHAPTERS,
} from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import type { AppAction } from '@/core/store/types';
import type { SqlDatabase } from '@/platform/sql/types';
import { databaseMiddlewares, restoreOfflineIndex } from './databases.native';

/**
 * Shared by all stores and by both tests, and not emptied in between. Jest lifts jest.mock above
 * the other code and lets its factory use only outside names that begin with mock.
 */
const mockDatabases = new Map<string, Promise<Database>>();

/** What the phone's database does, in memory: opened again, it holds what it held. */
const mockOpen = async (name: string): Promise<SqlDatabase> => {
  if (!mockDatabases.has(name)) {
    // The test's browser lacks what the database reads its texts with.
    Object.assign(globalThis, { TextDecoder, TextEncoder });
    // Loaded after the globals are set, so that the library finds them while it starts.
    const initSqlJs: typeof import('sql.js').default = require('sql.js/dist/sql-wasm-inline.js');
    // The promise is stored before anything is awaited, so two callers that open the same name at
    // once share one database.
    mockDatabases.set(
      name,
      initSqlJs().then(({ Database }) => new Database()),
    );
  }
  const database = await mockDatabases.get(name);
  if (!database) throw new Error(name);
  const wrapped: SqlDatabase = {
    execute: async (statement, values = []) => {
      database.run(statement, [...values]);
    },
    query: async <Row>(statement: string, values: readonly (string | number | null)[] = []) => {
      const prepared = database.prepare(statement, [...values]);
      const rows: Row[] = [];
      while (prepared.step()) rows.push(prepared.getAsObject() as Row);
      return rows;
    },
    // The work runs directly on the same connection, without BEGIN or a rollback; these tests say
    // nothing about undoing a transaction that fails.
    transaction: (work) => work(wrapped),
  };
  return wrapped;
};
jest.mock('@/platform/sql/sql', () => ({ openDatabase: (name: string) => mockOpen(name) }));

const start = () => {
  const seen: AppAction[] = [];
  const watch = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    seen.push(action as AppAction);
    return next(action);
  };
  const store = configureStore([...databaseMiddlewares, watch])(buildReducers());
  // Gives the first action of a type, or undefined while none has gone by, which is why the
  // expectations below are repeated by waitFor.
  const find = (type: string) => seen.find((action) => action.type === type);
  return { ...store, find };
};

it('opens a lesson without a line once it was on the phone, and forgets it with the session', async () => {
  const chapters = { fire: { one: { _id: 'one', index: 1 } } };
  const first = start();
  first.dispatch({ type: PERSIST_CHAPTERS, chapters });
  first.dispatch({
    type: resolve(FETCH_LESSON_CHAPTERS),
    payload: { _id: 'ice', chapters: [{ _id: 'two' }] },
  });

  const second = start();
  second.dispatch({ type: PULL_LESSONS_FROM_DB, lessonId: 'fire' });
  // Only fire is expected although ice was saved too, since this pull asks for one id.
  await waitFor(() => expect(second.find(SAVE_CHAPTERS)?.chapters).toEqual(chapters));

  second.dispatch({ type: LOGOUT });
  const third = start();
  third.dispatch({ type: PULL_LESSONS_FROM_DB, lessonId: 'ice' });
  third.dispatch({ type: PULL_INITIAL_LESSON_FROM_DB });
  // The pull of ice finds no row and ends without an action. The empty object comes from the
  // initial pull, which dispatches even when the table has nothing.
  await waitFor(() => expect(third.find(SAVE_CHAPTERS)?.chapters).toEqual({}));
});

it('knows after a restart which media lie on the phone', async () => {
  const file = (fileUrl: string, priority: boolean) => ({
    fileUrl,
    localFileName: `${fileUrl}.jpg`,
    fileExtension: 'jpg',
    size: 7,
    priority,
    ids: ['lesson', 'track'],
  });
  const first = start();
  first.dispatch({
    type: resolve(FETCH_FILES),
    payload: ["it's", 'b', 'c'].map((url) => file(url, url === 'b')),
  });
  // Asking for c again takes it out of the files that are here, and d was never among them, so
  // removing it must do no harm.
  first.dispatch({ type: PUT_OFFLINE_FILE_TO_DOWNLOAD_LIST, payload: ['c'] });
  first.dispatch({ type: REMOVE_OFFLINE_FILE_DEFINITLY, payload: 'd' });

  const second = start();
  await lastValueFrom(second.dispatch(restoreOfflineIndex()));
  const rows = second.find(REHYDRATE_OFFLINE_FILES)?.payload;
  // toMatchObject also compares the length of arrays, so this proves that c is gone. The
  // apostrophe in the first url shows that values reach the database intact.
  expect(rows).toMatchObject([
    { url: "it's", ids: ['lesson', 'track'], priority: false, size: 7 },
    { url: 'b', priority: true },
  ]);
});
