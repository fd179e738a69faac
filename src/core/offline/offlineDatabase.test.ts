/** @jest-environment node */
import { firstValueFrom } from 'rxjs';
import type { Database, SqlJsStatic } from 'sql.js';
import {
  FETCH_FILE,
  FETCH_LESSON_CHAPTERS,
  FETCH_LESSONS_ACCESS,
  LOGIN,
  LOGOUT,
  PERSIST_CHAPTERS,
  PULL_INITIAL_LESSON_FROM_DB,
  PULL_LESSONS_FROM_DB,
  REHYDRATE_OFFLINE_FILES,
} from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { resolve } from '@/core/store/request/suffixes';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import type { AppAction } from '@/core/store/types';
import type { OpenDatabase, SqlDatabase, SqlValue } from '@/platform/sql/types';

/**
 * Lies outside the modules that start loads anew, so databases outlive a start of the app. The
 * tests share it too: what one leaves behind, the next one finds, and their order matters. Jest
 * lets mock factories use outer variables only if their names begin with mock.
 */
const mockDatabases = new Map<string, Database>();
let sql: SqlJsStatic;

/** What the phone's databases do, in memory: opened again, they hold what they held. */
const mockOpen = async (name: string): Promise<OpenDatabase> => {
  const database = mockDatabases.get(name) ?? new sql.Database();
  mockDatabases.set(name, database);
  const query = async <Row>(statement: string, values: readonly SqlValue[] = []): Promise<readonly Row[]> => {
    const prepared = database.prepare(statement, [...values]);
    const rows: Row[] = [];
    // The first step is what runs the statement, also one that gives no rows.
    while (prepared.step()) rows.push(prepared.getAsObject() as Row);
    prepared.free();
    return rows;
  };
  const wrapped: SqlDatabase = {
    query,
    execute: async (statement, values) => void (await query(statement, values)),
    // Runs the work on the same connection without a real transaction, so nothing is rolled back
    // here if it fails.
    transaction: (work) => work(wrapped),
  };
  // Closing does nothing, as the next start gets the same database object and must still be able
  // to use it.
  return { ...wrapped, mend: async () => false, close: async () => {} };
};
// The arrow function looks up mockOpen only when a database is opened. Jest moves this call above
// the declarations, where the constant has no value yet.
jest.mock('@/platform/sql/sql', () => ({ openDatabase: (name: string) => mockOpen(name) }));
jest.mock('@/platform/sql/databaseFiles', () => ({
  hasDatabase: (name: string) => mockDatabases.has(name),
  deleteDatabase: async (name: string) => void mockDatabases.delete(name),
}));
const mockRemoved: string[] = [];
jest.mock('@/platform/files/files', () => ({
  CACHE_DIR: '/cache/',
  DOCUMENT_DIR: '/documents/',
  // The same three names for whatever folder is asked. The first test expects the last two to be
  // removed from the cache and 'picture cache' to stay.
  listNames: () => ['picture cache', 'piece.part', '5eed05000000000000000027'],
  getFreeSpace: () => 1e9,
  removeFile: async (path: string) => void mockRemoved.push(path),
}));

beforeAll(async () => {
  const initSqlJs: typeof import('sql.js').default = require('sql.js/dist/sql-wasm-inline.js');
  sql = await initSqlJs();
});

/**
 * These are required, not imported at the top, so that each call inside isolateModules gets fresh
 * modules with no state from an earlier start. They have to be loaded together to share that state
 * with each other.
 */
const load = () => ({
  ...(require('./databases.native') as typeof import('./databases.native')),
  ...(require('./fileCare.native') as typeof import('./fileCare.native')),
  ...(require('./shownCourses.native') as typeof import('./shownCourses.native')),
  ...(require('@/core/store/store') as typeof import('@/core/store/store')),
});

/** Another start of the app. */
const start = () => {
  let modules: ReturnType<typeof load> | undefined;
  // The callback runs at once, so modules is filled when the next line asks; the check is there
  // for the type.
  jest.isolateModules(() => {
    modules = load();
  });
  if (!modules) throw new Error('No modules');
  const { databaseMiddlewares, restoreOfflineIndex, configureStore, removeGoing, showCourse } = modules;
  const seen: AppAction[] = [];
  // Notes the actions that reach it, because readFiles wants the payload as it was sent, not what
  // the reducers made of it.
  const watch = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    seen.push(action as AppAction);
    return next(action);
  };
  const store = configureStore([...databaseMiddlewares, watch])(buildReducers());
  // Each start logs in the same user, so that it asks for the files of the same person as the one
  // before.
  store.dispatch({ type: resolve(LOGIN), payload: { _id: 'alex', token: 'token' } });
  const readFiles = async () => {
    await firstValueFrom(store.dispatch(restoreOfflineIndex()));
    return seen.findLast(({ type }) => type === REHYDRATE_OFFLINE_FILES)?.payload;
  };
  const getChapters = (id: string) => store.getState().lessonsChapters.chapters.get(id);
  return { ...store, getChapters, readFiles, removeGoing, showCourse };
};

it('takes over what an earlier version has kept', async () => {
  // Made by hand in the old form: Chapters lacks the column isListed, and user_version is still 0.
  // As that isn't the current version, the first opening runs beginAnew, which adds what is
  // missing.
  const chapters = await mockOpen('tavolen-training-lesson-table.db');
  await chapters.execute('CREATE TABLE Chapters (id TEXT PRIMARY KEY NOT NULL, chapter)');
  await chapters.execute(`INSERT INTO Chapters VALUES ('old', '{"one":{"_id":"one"}}')`);
  const index = await mockOpen('tavolen-training-offlinefiles-table.db');
  await index.execute(
    'CREATE TABLE OfflineFiles (url, size, localFileName, fileExtension, date, priority, ids)',
  );
  // One address has a quote, which would break a statement pasted together from text; one name
  // leads out of the folder; one file is a packaged course.
  for (const [url, name, extension] of [
    ["https://media/it's.jpg", 'a-1.jpg', 'jpg'],
    ['https://media/bad.jpg', '../bad.jpg', 'jpg'],
    ['https://media/course.zip', 'b-1.zip', 'zip'],
  ] as const)
    await index.execute(`INSERT INTO OfflineFiles VALUES (?, 7, ?, ?, 1, 0, 'old,older')`, [
      url,
      name,
      extension,
    ]);

  const app = start();
  // The lists must be equally long, so this also says that '../bad.jpg' isn't taken over and that
  // the course, still arriving, isn't shown.
  expect(await app.readFiles()).toMatchObject([
    { url: "https://media/it's.jpg", localFileName: 'a-1.jpg', state: 'here' },
  ]);
  expect(mockRemoved).toEqual(['/cache/piece.part', '/cache/5eed05000000000000000027']);
  // The course only has to be unpacked, for the lessons that have it.
  const courses = await chapters.query(
    "SELECT state, name, size, owner FROM files JOIN owners USING (address) WHERE kind = 'package'",
  );
  // The ids 'old,older' have become two owners, which gives the one file two rows in the join.
  expect(courses).toEqual(
    ['old', 'older'].map((owner) => ({ state: 'arriving', name: 'b-1.zip', size: 7, owner })),
  );
  await app.dispatch({ type: PULL_LESSONS_FROM_DB, lessonId: 'old' });
  expect(app.getChapters('old')).toEqual([{ _id: 'one' }]);
  // The former index is deleted once its rows are taken over.
  expect([...mockDatabases.keys()]).toEqual(['tavolen-training-lesson-table.db']);
  // The version is now up to date, so a second start takes nothing over again and still finds the
  // picture.
  expect(await start().readFiles()).toHaveLength(1);
});

it('opens a lesson without a line once it was on the phone, and forgets it with the session', async () => {
  const first = start();
  const chapters = { fire: { one: { _id: 'one', index: 1 } } };
  // Chapters reach the phone in two ways: 'fire' with the list of lessons, 'ice' because somebody
  // opened it.
  await first.dispatch({ type: PERSIST_CHAPTERS, chapters, isListed: true });
  await first.dispatch({
    type: resolve(FETCH_LESSON_CHAPTERS),
    payload: { _id: 'ice', chapters: [{ _id: 'two' }] },
  });

  // The new store is empty, so what it shows afterwards can only come from the database.
  const second = start();
  for (const lessonId of ['fire', 'ice']) await second.dispatch({ type: PULL_LESSONS_FROM_DB, lessonId });
  expect([second.getChapters('fire'), second.getChapters('ice')]).toEqual([
    [{ _id: 'one', index: 1 }],
    [{ _id: 'two' }],
  ]);

  await second.dispatch({ type: LOGOUT });
  // Another start after the logout, as the reducers alone could have emptied the store of the
  // second.
  const third = start();
  await third.dispatch({ type: PULL_INITIAL_LESSON_FROM_DB });
  expect(third.getChapters('fire')).toBeUndefined();
});

it('asks for lessons from the day on up to which their chapters are here', async () => {
  // Plays the restoring of a saved store that believes it knows the lessons up to since.
  const restoreAt = async (since: string) => {
    const app = start();
    const lessonsPrivate = { since, locale: 'en', lessonsPrivate: {} };
    await app.dispatch({ type: REHYDRATE, payload: { lessonsPrivate } });
    return app;
  };
  // No cursor has been kept yet, so the date of the store doesn't count and all lessons are asked
  // for.
  const app = await restoreAt('2026-02');
  expect(app.getState().lessonsPrivate.since).toBeNull();

  const keep = async (since: string, askedSince: string | null) => {
    const changed = await restoreAt(since);
    // The new date has to be in the store before the chapters are kept: the next action only says
    // from when on they were asked for.
    changed.dispatch({ type: 'SETTLE_LESSONS_DATE', since });
    await changed.dispatch({ type: PERSIST_CHAPTERS, chapters: {}, isListed: true, askedSince });
  };
  await keep('2026-02', null);
  // What was changed in March never reached the phone.
  await keep('2026-04', '2026-03');
  // The cursor stayed at 2026-02, because an answer that starts at 2026-03 leaves a gap. The
  // earlier of the two dates wins: 2026-02 over 2026-04 here, and 2026-01 over 2026-02 in the next
  // line.
  expect((await restoreAt('2026-04')).getState().lessonsPrivate.since).toBe('2026-02');
  expect((await restoreAt('2026-01')).getState().lessonsPrivate.since).toBe('2026-01');
});

it('keeps a packaged course for as long as its lesson is there, on the list of lessons or not', async () => {
  const app = start();
  const [listed, opened] = ['https://media/listed.zip', 'https://media/opened.zip'];
  const chaptersWith = (url: string) => [{ _id: url, scormContent: { url } }];
  const openCourse = (fileUrl: string, lessonId: string) =>
    app.dispatch({ type: FETCH_FILE, payload: { fileUrl, ids: [lessonId] } });
  // A null askedSince means that the whole list came. 'ice' is never on it, which must not cost
  // that lesson its course.
  const refresh = () =>
    app.dispatch({
      type: PERSIST_CHAPTERS,
      chapters: { fire: chaptersWith(listed) },
      isListed: true,
      askedSince: null,
    });
  // Asks the table itself, as this is about what is kept and not about what the store shows.
  const readWanted = async () => {
    const database = await mockOpen('tavolen-training-lesson-table.db');
    return database.query("SELECT address FROM files WHERE state = 'wanted' ORDER BY address");
  };
  await refresh();
  await openCourse(listed, 'fire');
  await app.dispatch({
    type: resolve(FETCH_LESSON_CHAPTERS),
    payload: { _id: 'ice', chapters: chaptersWith(opened) },
  });
  await openCourse(opened, 'ice');
  await refresh();
  expect(await readWanted()).toEqual([{ address: listed }, { address: opened }]);
  // 'fire' is missing from this access list and loses its course. 'ice' is missing too, but was
  // never on the list of lessons, so it keeps its own.
  await app.dispatch({ type: resolve(FETCH_LESSONS_ACCESS), payload: ['water'] });
  expect(await readWanted()).toEqual([{ address: opened }]);
});

it('brings the new version of a course to whoever had the old one, and leaves what runs alone', async () => {
  const app = start();
  const publish = (...urls: readonly string[]) =>
    app.dispatch({
      type: resolve(FETCH_LESSON_CHAPTERS),
      payload: { _id: 'salt', chapters: urls.map((url) => ({ _id: url, scormContent: { url } })) },
    });
  const [old, fresh] = ['https://media/salt-1.zip', 'https://media/salt-2.zip'];
  await publish(old);
  // Makes the lesson an owner of the old course; the new version is wanted only because of this.
  await app.dispatch({ type: FETCH_FILE, payload: { fileUrl: old, ids: ['salt'] } });
  const database = await mockOpen('tavolen-training-lesson-table.db');
  // Nothing is really downloaded in this test, so the row is set by hand to what it would be after
  // unpacking.
  await database.execute(
    "UPDATE files SET state = 'unpacked', name = 'salt-1', parts = 3 WHERE address = ?",
    [old],
  );
  // The course counts as open until leave is called.
  const leave = app.showCourse(old);
  // salt-2 takes the place of salt-1. The second address is no package, as isPackage looks for
  // .zip.
  await publish(fresh, 'https://media/page.html');
  await app.removeGoing();
  const readStates = () =>
    database.query("SELECT address, state FROM files WHERE address LIKE '%salt%' ORDER BY address");
  // The old course is marked as going, but its row outlasts the first removeGoing because it is
  // still open.
  expect(await readStates()).toEqual([
    { address: old, state: 'going' },
    { address: fresh, state: 'wanted' },
  ]);
  expect(mockRemoved).not.toContain('/documents/offline/salt-1');
  // Leaving deletes nothing by itself: the folder and the row go with the next removeGoing.
  leave();
  await app.removeGoing();
  expect(mockRemoved).toContain('/documents/offline/salt-1');
  expect(await readStates()).toEqual([{ address: fresh, state: 'wanted' }]);
});
