/** @jest-environment node */
import { of } from 'rxjs';
import type { Database, SqlJsStatic } from 'sql.js';
import type { Lesson } from '@/core/model/records/lessons';
import {
  CHANGE_OWNER_MEMBER_ID,
  DOWNLOAD_LESSON_MEDIAS,
  FETCH_LESSONS_ACCESS,
  LOGIN,
  REMOVE_LESSONS_ACCESS,
  UPDATE_ALLOWED_MAX_FILE_SIZE,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import type { AppState } from '@/core/store/state/AppState';
import type { Download, DownloadWish } from '@/platform/files/types';
import type { OpenDatabase, SqlDatabase, SqlValue } from '@/platform/sql/types';

// A phone that lasts, and an app on it that is ended at any moment: at any call to a file, to the database or to the line.

const RESERVE = 200_000_000;
/**
 * checkFiles cuts this prefix off the paths to compare them with the names in the table.
 */
const FOLDER = '/documents/offline/';

interface RemoteFile {
  readonly size: number;
  /** Each byte of a file says of which version it is. */
  readonly version: number;
  /** The host answers with a page in its place. */
  readonly isPage?: boolean;
  /** The line breaks at it, and at nothing else. */
  readonly isCut?: boolean;
}

/**
 * A generator that gives the same numbers for the same seed, so a failing course of events can be
 * repeated. Results run from 0 to most - 1. The + 1 keeps the state from being 0, where it would
 * stay for ever. With seed 0 the first state is 48271, and random(6) gives 1.
 */
const createRandom = (seed: number) => {
  let state = seed * 7919 + 1;
  return (most: number): number => {
    state = (state * 48_271) % 2_147_483_647;
    return state % most;
  };
};

/**
 * What outlasts the app: its files, its database and the host at the other end of the line. The
 * mocks below remember the run in which they were loaded and pass it along, so that calls of an
 * ended app can be told from those of the present one.
 */
class Phone {
  /**
   * By path, with one number for each byte: the version of the remote file that it came from.
   */
  readonly files = new Map<string, readonly number[]>();
  readonly remote = new Map<string, RemoteFile>();
  /**
   * Bytes that the files may take up together. What is free is this less what is used.
   */
  room = 100_000;
  isOffline = false;
  isLocked = false;
  /** The databases can't be written: the phone is full for a moment. */
  isFull = false;
  /** Bytes that have come over the line. */
  received = 0;
  run = 0;
  /**
   * The app ends when this many calls have been made. Infinity means that it isn't ended this way.
   */
  callsLeft = Number.POSITIVE_INFINITY;
  random = createRandom(1);
  private isChanging = false;

  constructor(readonly database: Database) {}

  get used(): number {
    return [...this.files.values()].reduce((total, { length }) => total + length, 0);
  }

  /** Ends the app: whatever it waits for never comes. */
  kill(): void {
    this.run += 1;
    this.callsLeft = Number.POSITIVE_INFINITY;
    // The database object lives on, so a transaction left open would swallow the statements of the
    // next run. A real database drops it too when its process ends.
    if (this.isChanging) this.database.run('ROLLBACK');
    this.isChanging = false;
  }

  /** Each call takes its time, and may be the last one of the app: before or after it has done its work. */
  async call<Result>(run: number, work: () => Result): Promise<Result> {
    const isOver = () => this.run !== run;
    // Lets other code run first, so that calls made side by side can mix and no work is done
    // within the caller's own turn.
    await undefined;
    this.callsLeft -= 1;
    // At the last call random(2) decides: 1 ends the app before the work, 0 lets the work happen
    // and ends it afterwards.
    if (!isOver() && this.callsLeft <= 0 && this.random(2)) this.kill();
    // A promise that never settles, rather than an error: in an ended app no catch or finally
    // would run either.
    if (isOver()) return new Promise(() => {});
    const result = work();
    // The work has left its trace on the phone, but the caller never hears of it. This is the gap
    // that the app has to mend at its next start.
    if (this.callsLeft <= 0) this.kill();
    return isOver() ? new Promise(() => {}) : result;
  }

  readonly read = <Row>(statement: string, values: readonly SqlValue[] = []): readonly Row[] => {
    // Just statements that begin with one of these words fail. Reading still works, and so do
    // BEGIN and COMMIT.
    if (this.isFull && /^\s*(INSERT|UPDATE|DELETE)/.test(statement))
      throw new Error('Error code 13: database or disk is full');
    const prepared = this.database.prepare(statement, [...values]);
    const rows: Row[] = [];
    while (prepared.step()) rows.push(prepared.getAsObject() as Row);
    // Prepared statements of sql.js hold memory until they are freed.
    prepared.free();
    return rows;
  };

  /**
   * The handle is tied to one run: after that run has ended, none of its statements does anything
   * or settles.
   */
  open(run: number): OpenDatabase {
    const wrapped: SqlDatabase = {
      execute: (statement, values) => this.call(run, () => void this.read(statement, values)),
      query: <Row>(statement: string, values?: readonly SqlValue[]) =>
        this.call(run, () => this.read<Row>(statement, values)),
      // BEGIN, COMMIT and each statement between them are calls of their own, so the app can end
      // in the middle of a transaction.
      transaction: async (work) => {
        const change = (statement: string, isChanging: boolean) =>
          this.call(run, () => {
            this.database.run(statement);
            this.isChanging = isChanging;
          });
        await change('BEGIN', true);
        try {
          await work(wrapped);
          await change('COMMIT', false);
        } catch (error) {
          // Reached when a statement or the work itself fails. When the app ends instead, nothing
          // gets here, and kill rolls back.
          await change('ROLLBACK', false);
          throw error;
        }
      },
    };
    return { ...wrapped, mend: async () => false, close: async () => {} };
  }

  async download(run: number, url: string, { from, mark, signal }: DownloadWish): Promise<Download> {
    await this.call(run, () => {});
    const file = this.remote.get(url);
    // A broken line throws and gives no status, unlike a missing file, which gets a 404 below.
    if (this.isOffline || file?.isCut) throw new Error('No line');
    const size = file?.size ?? 0;
    const version = file?.version ?? 0;
    // The host goes on where a piece ends only if the mark still names its version. Asked from
    // byte 14 with v1 while it has v2, it starts at 0 and answers with 200.
    const isRest = from > 0 && mark === `v${version}`;
    let place = isRest ? from : 0;
    const writeTo = async (path: string): Promise<void> => {
      while (place < size) {
        // Seven bytes take 100 ms of the faked time, so a file of 60 bytes needs nine portions and
        // 900 ms. That leaves room for other events in between.
        await new Promise((done) => setTimeout(done, 100));
        if (signal.aborted || this.run !== run) throw new Error('Stopped');
        // One portion in twenty finds the line broken. What was written before stays on the phone.
        if (this.isOffline || !this.random(20)) throw new Error('The line broke');
        await this.call(run, () => {
          const portion = Math.min(size - place, 7);
          if (portion > this.room - this.used) throw new Error('The disk is full');
          // Appends to whatever lies at the path. If an old piece weren't removed before a new
          // version starts at 0, the file would hold two versions, which checkFiles would notice.
          this.files.set(path, [...(this.files.get(path) ?? []), ...Array(portion).fill(version)]);
          place += portion;
          this.received += portion;
        });
      }
    };
    // The place is read here, before writeTo moves it on, so it tells where the answer begins.
    return {
      status: file ? (isRest ? 206 : 200) : 404,
      from: place,
      size,
      mark: `v${version}`,
      type: file?.isPage ? 'text/html' : 'image/jpeg',
      writeTo,
      decline: () => {},
    };
  }
}

/**
 * Jest lets the factories of its mocks use outer variables if their names begin with "mock". They
 * read it when a module is loaded, so it has to be set before an app starts.
 */
let mockPhone: Phone;

const mockFiles = () => {
  // Taken once per load: modules of an ended app keep their old number, even after a new app has
  // started.
  const run = mockPhone.run;
  const { files } = mockPhone;
  // The path itself and all that lies below it, so that removing a folder takes its files along.
  // Folders exist only as parts of paths.
  const under = (path: string) =>
    [...files.keys()].filter((file) => file === path || file.startsWith(`${path}/`));
  return {
    CACHE_DIR: '/cache/',
    DOCUMENT_DIR: '/documents/',
    makeDirectory: async () => {},
    leaveOutOfBackups: async () => {},
    getFreeSpace: () => RESERVE + mockPhone.room - mockPhone.used,
    listNames: (path: string) =>
      under(path.replace(/\/$/, '')).map((file) => file.slice(file.lastIndexOf('/') + 1)),
    getFileInfo: (path: string) =>
      mockPhone.call(run, () => ({ exists: files.has(path), size: files.get(path)?.length ?? 0 })),
    removeFile: (path: string) =>
      mockPhone.call(run, () => {
        for (const file of under(path)) files.delete(file);
      }),
    // Replaces what lies at the target, and fails without a source. Both changes are one call, so
    // the app can't end between them.
    moveFile: (from: string, to: string) =>
      mockPhone.call(run, () => {
        const file = files.get(from);
        if (!file) throw new Error(`No file at ${from}`);
        files.delete(from);
        files.set(to, file);
      }),
  };
};

// The factories run again for each isolated load, which is how a restarted app gets its new run
// number.
jest.mock('@/platform/files/files', () => mockFiles());
jest.mock('@/platform/files/download', () => {
  const { run } = mockPhone;
  return { openDownload: (url: string, wish: DownloadWish) => mockPhone.download(run, url, wish) };
});
jest.mock('@/platform/sql/databaseFiles', () => ({ hasDatabase: () => false }));
jest.mock('@/platform/sql/sql', () => {
  const { run } = mockPhone;
  return {
    openDatabase: () =>
      mockPhone.call(run, () => {
        if (mockPhone.isLocked) throw new Error('The key store is locked');
        return mockPhone.open(run);
      }),
  };
});
const mockReports: unknown[] = [];
jest.mock('@/platform/crashReporting/crashReporting', () => ({
  captureException: (error: unknown) => mockReports.push(error),
}));
jest.mock('@/platform/pictureCache/pictureCache', () => ({ clearPictureCache: async () => {} }));
/** What has no memory of its own needn't be loaded again at each start. The imports above ask for it first of all. */
function mockOnce(name: string): unknown {
  // Kept on the global object, which isolated loads share. The mocks are hoisted above the imports
  // and may be asked for before a const of this file has its value, while a function declaration
  // can be called already.
  const loaded = globalThis as unknown as Record<string, unknown>;
  loaded[name] ??= jest.requireActual(name);
  return loaded[name];
}
jest.mock('immutable', () => mockOnce('immutable'));
jest.mock('rxjs', () => mockOnce('rxjs'));
jest.mock('@/core/store/reducers', () => mockOnce('@/core/store/reducers'));
jest.mock('@/core/model/lesson/sources', () => mockOnce('@/core/model/lesson/sources'));
jest.mock('@/core/model/progress/ownRecords', () => mockOnce('@/core/model/progress/ownRecords'));
jest.mock('@/core/context/design/designSelectors', () => mockOnce('@/core/context/design/designSelectors'));
jest.mock('@/platform/appState/appState', () => ({
  subscribeToAppState: () => () => {},
  isInFront: () => true,
}));

/**
 * Uses require because it has to load the modules anew at each call. An import would run once for
 * the whole test file.
 */
const load = () => ({
  ...(require('./databases.native') as typeof import('./databases.native')),
  ...(require('./downloads.native') as typeof import('./downloads.native')),
  ...(require('./evictions') as typeof import('./evictions')),
  ...(require('@/core/learner-api/lessons/lessonShells') as typeof import('@/core/learner-api/lessons/lessonShells')),
  ...(require('@/core/session/sessionMiddleware') as typeof import('@/core/session/sessionMiddleware')),
  ...(require('@/core/store/reducers') as typeof import('@/core/store/reducers')),
  ...(require('@/core/store/slices/offlineFiles.native') as typeof import('@/core/store/slices/offlineFiles.native')),
  ...(require('@/core/store/store') as typeof import('@/core/store/store')),
});

/** The app as it starts on the phone, with the slices that it saved the last time. */
const startApp = (saved: object) => {
  let modules: ReturnType<typeof load> | undefined;
  // A registry of its own for each start: what modules keep in variables is gone, as after the end
  // of a real process.
  jest.isolateModules(() => {
    modules = load();
  });
  if (!modules) throw new Error('No modules');
  const { buildReducers, configureStore, databaseMiddlewares, offlineFiles, sessionMiddleware } = modules;
  const reduce = buildReducers();
  // The native slice is laid over the result of the shared reducers, and so decides what
  // offlineFiles holds.
  const store = configureStore([sessionMiddleware, ...databaseMiddlewares])(
    (state: AppState | undefined, action) => ({
      ...reduce(state, action),
      offlineFiles: offlineFiles(state?.offlineFiles, action),
    }),
  );
  // The saved slices come first, then the index, and then the downloads, so the user and the
  // allowed space are in the store before files are dealt with.
  store.dispatch({ type: REHYDRATE, payload: saved });
  store.dispatch(modules.restoreOfflineIndex()).subscribe();
  store.dispatch(modules.startDownloadProcess()).subscribe();
  return { ...modules, ...store };
};

interface PublishedLesson {
  readonly lastUpdate: string;
  readonly urls: readonly string[];
}

/** A service, a phone and its app. */
class World {
  private readonly lessons = new Map<string, Map<string, PublishedLesson>>();
  /**
   * What the next start gets. Changes since the last save are lost to the app, though the tables
   * may know of them already.
   */
  private saved: object = {};
  /**
   * Counts seconds for lastUpdate, so that each publication is later than the one before.
   */
  private moment = 0;
  private made = 0;
  private organisation = 'A';
  app: ReturnType<typeof startApp>;

  constructor(readonly phone: Phone) {
    // Has to come before startApp, whose mocks read it.
    mockPhone = phone;
    this.app = startApp({});
    this.signIn();
  }

  /**
   * Makes the list of an organisation when it is first looked at, so that a move to one without
   * lessons works.
   */
  private get own(): Map<string, PublishedLesson> {
    const lessons = this.lessons.get(this.organisation) ?? new Map<string, PublishedLesson>();
    this.lessons.set(this.organisation, lessons);
    return lessons;
  }

  /**
   * Has to equal the holder that the app writes into the table of owners, for checkFiles looks for
   * it there.
   */
  get holder(): string {
    return `alex@${this.organisation}`;
  }

  /**
   * Lessons can share media, so each address counts once. Sorted, to be compared with what the
   * store has.
   */
  get wanted(): readonly string[] {
    return [...new Set([...this.own.values()].flatMap(({ urls }) => urls))].sort();
  }

  private readonly signIn = (): void => {
    this.app.dispatch({ type: resolve(LOGIN), payload: { _id: 'alex', token: 'token' } });
    this.app.dispatch({ type: CHANGE_OWNER_MEMBER_ID, _ownerMemberId: this.organisation });
    this.app.dispatch({ type: UPDATE_ALLOWED_MAX_FILE_SIZE, size: 1000 });
    this.save();
  };

  readonly save = (): void => {
    const { userProfile, appContextNatif, lessonsPrivate, files } = this.app.getState();
    // The detour through JSON leaves plain data, as a store on disk would. The offlineFiles slice
    // is left out on purpose: it has to come back from the database.
    this.saved = JSON.parse(JSON.stringify({ userProfile, appContextNatif, lessonsPrivate, files }));
  };

  readonly publishFiles = (id: string, files: Readonly<Record<string, RemoteFile>>): void => {
    this.moment += 1;
    for (const [url, file] of Object.entries(files)) this.phone.remote.set(url, file);
    this.own.set(id, { urls: Object.keys(files), lastUpdate: new Date(this.moment * 1000).toISOString() });
  };

  /** New media, some of its own and some that others have too. */
  readonly publish = (id = `lesson${this.phone.random(6)}`): void => {
    this.moment += 1;
    const urls = Array.from({ length: 1 + this.phone.random(4) }, () => {
      // Two times in three a new address is made. Otherwise the latest one is used again, which
      // may belong to another lesson too.
      if (this.phone.random(3)) this.made += 1;
      const url = `https://media/${this.made}.jpg`;
      // An address that is known already keeps its file: sharing it doesn't change its version.
      if (!this.phone.remote.has(url))
        this.phone.remote.set(url, { size: 1 + this.phone.random(60), version: 1 });
      return url;
    });
    this.own.set(id, { urls, lastUpdate: new Date(this.moment * 1000).toISOString() });
  };

  /**
   * Changes the file under the same address and leaves lastUpdate as it is, so the app can learn
   * of it only from the mark in the host's answer.
   */
  readonly replaceFile = (): void => {
    // Most often one that is on its way.
    const url = `https://media/${this.made - this.phone.random(6)}.jpg`;
    const file = this.phone.remote.get(url);
    if (file) this.phone.remote.set(url, { size: 1 + this.phone.random(60), version: file.version + 1 });
  };

  /**
   * Changes the service alone. The app hears of it at the next refresh.
   */
  readonly withdraw = (): void => {
    this.own.delete(`lesson${this.phone.random(6)}`);
  };

  readonly refresh = (): void => {
    if (this.phone.isOffline) return;
    const { dispatch, getState, storeLessonShells } = this.app;
    // Read before anything is stored, because storing the lessons may move it on. Just lessons
    // changed after it are sent.
    const askedSince = getState().lessonsPrivate.since;
    const results = [...this.own]
      .filter(([, { lastUpdate }]) => !askedSince || lastUpdate > askedSince)
      .map(([_id, { urls, lastUpdate }]): Lesson => {
        const images = urls.map((url) => ({ type: 'site' as const, url }));
        return { _id, lastUpdate, chapters: [{ _id: `chapter of ${_id}`, iconsPreview: images }] };
      });
    of({ body: { results }, status: 200, locale: 'en' })
      .pipe(storeLessonShells(dispatch, { askedSince }))
      .subscribe();
    const payload = [...this.own.keys()];
    // Lessons that the store still has and the service no longer lists. A list of changes alone
    // would never name them.
    const gone = [...getState().lessonsPrivate.lessonsPrivate.keys()].filter((id) => !this.own.has(id));
    dispatch({ type: REMOVE_LESSONS_ACCESS, payload: gone });
    dispatch({ type: resolve(FETCH_LESSONS_ACCESS), payload });
  };

  /**
   * The order matters: kill raises the run number before the new mocks read it, and the timers of
   * the old app are cleared before the new one sets its own.
   */
  readonly restart = (): void => {
    this.phone.kill();
    jest.clearAllTimers();
    this.app = startApp(this.saved);
  };

  readonly move = (): void => {
    this.organisation = this.organisation === 'A' ? 'B' : 'A';
    this.app.dispatch({ type: CHANGE_OWNER_MEMBER_ID, _ownerMemberId: this.organisation });
    this.save();
    this.refresh();
  };

  /**
   * The lesson may be unknown to the app, since six ids are drawn from and at first only four are
   * published.
   */
  readonly open = (_id = `lesson${this.phone.random(6)}`): void => {
    const payload = { _id };
    this.app.dispatch({ type: DOWNLOAD_LESSON_MEDIAS, payload });
  };

  readonly finish = (): void => {
    this.app.dispatch(this.app.removePriorityFromFilesWithId(`lesson${this.phone.random(6)}`));
  };

  /**
   * Without an argument it draws from 0 to 780 bytes in steps of 20, which is often less than the
   * files need.
   */
  readonly slide = (size = 20 * this.phone.random(40)): void => {
    this.app.dispatch(this.app.updateAllowedMaxFileSize(size));
    this.save();
  };
}

/**
 * The asynchronous form lets promises settle between timers. Without that the downloads would
 * stand still, as each of their calls waits for a promise.
 */
const later = (ms: number) => jest.advanceTimersByTimeAsync(ms);

let sql: SqlJsStatic;
beforeAll(async () => {
  const initSqlJs: typeof import('sql.js').default = require('sql.js/dist/sql-wasm-inline.js');
  sql = await initSqlJs();
});
beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const createWorld = (seed: number): World => {
  const phone = new Phone(new sql.Database());
  // Set before the app starts, so that all that follows depends on the seed.
  phone.random = createRandom(seed);
  const world = new World(phone);
  for (let id = 0; id < 4; id += 1) world.publish(`lesson${id}`);
  world.refresh();
  return world;
};

interface Row {
  readonly name: string;
  readonly state: string;
  readonly size: number;
}

/** Table, folder and store say the same, and no file is made of two. */
const checkFiles = ({ phone, app, holder }: World): void => {
  const rows = phone.read<Row>('SELECT name, state, size FROM files WHERE name IS NOT NULL');
  const there = new Map([...phone.files].map(([path, content]) => [path.slice(FOLDER.length), content]));
  // Each byte carries its version, so one distinct value means that the file wasn't pieced
  // together from two.
  for (const content of there.values()) expect(new Set(content).size).toBe(1);
  const shown = [...app.getState().offlineFiles.files.values()];
  // What the store shows has to lie in the folder at its full size.
  expect(shown.filter(({ localFileName, size }) => there.get(localFileName)?.length !== size)).toEqual([]);
  // A whole file may lie under its own name, and one that isn't whole just as a piece with ".part"
  // behind it. Anything else in the folder has been forgotten by the table.
  const known = rows.flatMap(({ name, state }) => (state === 'here' ? [name] : [`${name}.part`]));
  expect([...there.keys()].filter((name) => !known.includes(name))).toEqual([]);

  // Files that the present user waits for may go beyond the allowed space and are left out. An
  // arriving file counts with its full size, even if only a piece has come.
  const [usage] = phone.read<{ readonly used: number | null }>(
    `SELECT SUM(size) AS used FROM files WHERE state IN ('here', 'arriving')
      AND address NOT IN (SELECT address FROM owners WHERE urgent AND holder = ?)`,
    [holder],
  );
  expect(usage?.used ?? 0).toBeLessThanOrEqual(app.getState().files.offlineCacheSize ?? 0);
};

// The app starts anew dozens of times.
jest.setTimeout(120_000);

/** `FILES_SEEDS=100` tries more. */
const SEEDS = Number(process.env.FILES_SEEDS ?? 3);

it.each(Array.from({ length: SEEDS }, (_none, seed) => seed))(
  'has every wanted file once and no other in the end, whatever happened (seed %i)',
  async (seed) => {
    const world = createWorld(seed);
    const { phone } = world;
    // Steps that are listed more than once come up more often: three of the twenty replace a file,
    // two restart the app.
    const steps: readonly (() => unknown)[] = [
      world.restart,
      world.restart,
      () => {
        // Ends the app soon, often while it is still starting. The longer range of the next step
        // reaches into the downloads.
        phone.callsLeft = 1 + phone.random(40);
      },
      () => {
        phone.callsLeft = 1 + phone.random(200);
      },
      world.publish,
      world.replaceFile,
      world.replaceFile,
      world.replaceFile,
      world.withdraw,
      world.refresh,
      world.refresh,
      world.save,
      world.move,
      () => world.open(),
      world.finish,
      world.slide,
      () => {
        phone.isOffline = !phone.random(3);
      },
      () => {
        // One time in three the phone is nearly full, with at most 49 bytes left.
        phone.room = phone.random(3) ? 100_000 : phone.used + phone.random(50);
      },
      () => {
        phone.isLocked = !phone.random(4);
      },
      () => {
        phone.isFull = !phone.random(3);
      },
    ];
    for (let step = 0; step < 120; step += 1) {
      const run = phone.run;
      steps[phone.random(steps.length)]?.();
      await later(phone.random(3000));
      // The run has changed if the app was ended by a call, and also if the step was a restart. In
      // both cases it starts from what was saved.
      if (phone.run !== run) world.restart();
      // Checks after steps 0, 40 and 80. The app gets a start without faults and ten seconds to
      // tidy up, but line and room stay as they are: the rules have to hold offline and on a full
      // phone too.
      if (step % 40) continue;
      Object.assign(phone, { isLocked: false, isFull: false, callsLeft: Number.POSITIVE_INFINITY });
      world.restart();
      await later(10_000);
      checkFiles(world);
    }
    Object.assign(phone, {
      isOffline: false,
      isLocked: false,
      isFull: false,
      room: 100_000,
      callsLeft: Number.POSITIVE_INFINITY,
    });
    world.restart();
    await later(20_000);
    // More than all the files need together, so that nothing may be missing at the end for want of
    // space.
    world.slide(100_000);
    world.refresh();
    await later(600_000);
    checkFiles(world);
    const { files, filesToDownload, priorityFilesToDownload } = world.app.getState().offlineFiles;
    expect([filesToDownload.size, priorityFilesToDownload.size]).toEqual([0, 0]);
    // Files without ids are left out: they may stay on the phone without belonging to the present
    // user's lessons.
    const own = [...files].filter(([, { ids }]) => ids.length).map(([url]) => url);
    expect(own.sort()).toEqual(world.wanted);
  },
);

it('brings nothing twice but what one end of the app may cost', async () => {
  const world = createWorld(1);
  const { phone } = world;
  const sizes = () => [...phone.remote.values()].reduce((total, { size }) => total + size, 0);
  const before = phone.run;
  for (let end = 0; end < 60; end += 1) {
    // From 40 to 99 calls, enough for each run to get something done before it ends.
    phone.callsLeft = 40 + phone.random(60);
    await later(3000);
    world.restart();
  }
  await later(600_000);
  checkFiles(world);
  expect(world.app.getState().offlineFiles.files.size).toBe(world.wanted.length);
  // Four files side by side, each in portions of seven bytes.
  expect(phone.received).toBeLessThanOrEqual(sizes() + 28 * (phone.run - before));
});

it('counts a file that begins anew once, and lets go what is too much though more of it is on its way', async () => {
  const world = createWorld(2);
  const { phone } = world;
  const send = (version: number): void => {
    for (const url of world.wanted) phone.remote.set(url, { size: 50, version });
  };
  send(1);
  // Leaves ten bytes to spare: if a file that begins anew counted twice, with 100 bytes for its
  // 50, the others would no longer fit.
  world.slide(50 * world.wanted.length + 10);
  // A file of 50 bytes needs eight portions, or 800 ms, so none is whole yet and the new version
  // meets nothing but pieces.
  await later(600);
  send(2);
  // Downloads under way would go on with the version they began with. The broken line makes them
  // ask again, and then their marks no longer fit.
  phone.isOffline = true;
  await later(300);
  phone.isOffline = false;
  await later(300_000);
  expect(world.app.getState().offlineFiles.files.size).toBe(world.wanted.length);

  world.slide(100_000);
  for (const id of ['lesson4', 'lesson5']) world.publish(id);
  // Only the media just published still have version 1. At 500 bytes each takes more than seven
  // seconds, so some are surely on their way after two.
  for (const [url, { version }] of phone.remote)
    if (version === 1) phone.remote.set(url, { size: 500, version });
  world.refresh();
  await later(2000);
  // Makes sure that the next step really meets downloads under way, without which the test would
  // show nothing.
  expect(phone.read("SELECT * FROM files WHERE state = 'arriving'")).not.toEqual([]);
  world.slide(0);
  await later(30_000);
  checkFiles(world);
});

const createFiles = (name: string, count: number, file: Partial<RemoteFile> = {}) =>
  Object.fromEntries(
    Array.from({ length: count }, (_none, index) => [
      `https://media/${name}${index}.jpg`,
      { size: 10, version: 1, ...file },
    ]),
  );

it.each([false, true])(
  'brings what can be had of a host, whatever else it lacks (somebody waits for that: %s)',
  async (isOpened) => {
    const world = createWorld(3);
    const { phone } = world;
    world.slide(100_000);
    await later(60_000);
    world.publishFiles('good', createFiles('good', 100));
    // These lie on the same host as the good ones, so a host that rests for their sake would hold
    // up all the others.
    world.publishFiles('bad', createFiles('bad', 20, { isPage: true }));
    world.refresh();
    // Opened files are asked for first, so the bad ones stand before the good ones in the queue.
    if (isOpened) world.open('bad');
    const countGood = () =>
      phone.read("SELECT * FROM files WHERE state = 'here' AND address LIKE '%good%'").length;
    await later(5 * 60_000);
    expect(countGood()).toBe(100);

    // A clock that is put back keeps nobody waiting for the time that it showed.
    for (const url of Object.keys(createFiles('bad', 20))) phone.remote.set(url, { size: 10, version: 2 });
    // Times noted before now lie up to five hours ahead and more. Just one hour passes below, so
    // waiting for them would leave files missing.
    jest.setSystemTime(Date.now() - 5 * 60 * 60_000);
    await later(60 * 60_000);
    expect(phone.read("SELECT * FROM files WHERE state <> 'here'")).toEqual([]);
  },
);

it('makes room for what somebody waits for with what nobody has opened, and says where that is not enough', async () => {
  const world = createWorld(4);
  const { phone } = world;
  world.slide(100_000);
  await later(60_000);
  // Leaves 50 bytes: the small file of 100 needs others to go, and the large one of 90,000
  // wouldn't fit even without them, though the allowed space would admit it.
  phone.room = phone.used + 50;
  const readState = (name: string) =>
    phone.read(`SELECT state, lacksRoom FROM files WHERE address LIKE '%${name}%'`);
  world.publishFiles('small', createFiles('small', 1, { size: 100 }));
  world.publishFiles('large', createFiles('large', 1, { size: 90_000 }));
  world.refresh();
  await later(60_000);
  // Nobody waits for it yet, so no other file has to go. It is marked as lacking room instead.
  expect(readState('small')).toEqual([{ state: 'wanted', lacksRoom: 1 }]);
  const before = phone.files.size;
  world.open('large');
  await later(60_000);
  expect(readState('large')).toEqual([{ state: 'wanted', lacksRoom: 1 }]);
  // Even for an opened lesson nothing is deleted when that wouldn't make enough room.
  expect(phone.files.size).toBe(before);
  world.open('small');
  await later(60_000);
  expect(readState('small')).toEqual([{ state: 'here', lacksRoom: 0 }]);
  checkFiles(world);
});

it('brings what failed alone soon after hours without a line, and at once where its lesson is opened', async () => {
  const world = createWorld(5);
  const { phone } = world;
  world.slide(100_000);
  await later(60_000);
  const failing = { ...createFiles('unopened', 1), ...createFiles('opened', 1) };
  const send = (file: Partial<RemoteFile>): void => {
    for (const [url, whole] of Object.entries(failing)) phone.remote.set(url, { ...whole, ...file });
  };
  // Each address serves as the id of its own lesson too, so that one of the two can be opened
  // without the other.
  for (const url of Object.keys(failing)) world.publishFiles(url, { [url]: { size: 10, version: 1 } });
  send({ isCut: true });
  // In each of the five minutes another file of the same host comes, so the failures count against
  // the two files themselves and their waits grow.
  for (let minute = 0; minute < 5; minute += 1) {
    world.publishFiles(`other${minute}`, createFiles(`other${minute}-`, 1));
    world.refresh();
    await later(60_000);
  }
  phone.isOffline = true;
  send({ isCut: false });
  await later(3 * 60 * 60_000);
  phone.isOffline = false;

  const isHere = (name: string): boolean =>
    phone.read(`SELECT * FROM files WHERE state = 'here' AND address LIKE '%/${name}%'`).length > 0;
  world.open('https://media/opened0.jpg');
  await later(5000);
  // Opening the lesson sets aside the wait that had built up. The other file still waits for its
  // time, which shows that the line alone didn't bring the first.
  expect([isHere('opened'), isHere('unopened')]).toEqual([true, false]);
  await later(10 * 60_000);
  expect(isHere('unopened')).toBe(true);
});
