/** @jest-environment node */
import 'fake-indexeddb/auto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { isMap } from 'immutable';
import { lastValueFrom, type Observable } from 'rxjs';
import type { AppState } from '@/core/store/state/AppState';
import type { AppStore } from '@/core/store/store';
import type { AppAction, Thunk } from '@/core/store/types';
import { passTurns } from '@/helpers/testing/passTurns';
import { fillDatabases, type HeldDatabases, readDatabases } from './browser';

// What devices held when a version was released, written by that version itself and never edited. Whoever updates must find
// their unsent work again, and the service must get it. `KEEP_DEVICE=12.40.0 npx jest earlierVersions` keeps what
// today's app leaves on a device.

const FOLDER = path.join(__dirname, 'devices');
const NEW_DEVICE = process.env.KEEP_DEVICE;

interface HeldDevice {
  /** The demo's records carry dates: the service is as it was then. */
  readonly heldAt: number;
  readonly databases: HeldDatabases;
}

jest.mock('@/platform/crashReporting/crashReporting');
jest.mock('@/platform/tabs/tabs', () => jest.requireActual('@/platform/tabs/tabs.native'));
jest.mock('@/platform/scheduler/scheduler', () => ({
  onNextFrame: (work: () => void) => setTimeout(work),
  afterInteractions: (work: () => void) => setTimeout(work),
}));
jest.mock('@/platform/appState/appState', () => ({
  ...jest.requireActual<object>('@/platform/appState/appState.native'),
  isInFront: () => true,
}));

/** Time stands still, and all that waits for it goes on. */
const stopClock = (now: number): void => {
  jest.useFakeTimers({
    now,
    doNotFake: [
      'hrtime',
      'nextTick',
      'performance',
      'queueMicrotask',
      'setImmediate',
      'clearImmediate',
      'setInterval',
      'clearInterval',
      'setTimeout',
      'clearTimeout',
    ],
  });
};

/** What a test has started, to be ended after it. */
const ends: (() => unknown)[] = [];

const startService = async () => {
  const { startService: start } = require('../../../../../demo-service/startService');
  const service: { readonly url: string; readonly close: () => Promise<void> } = await start();
  const answer = await fetch(`${service.url}/api/v1/login-with-token`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ token: 'login-alex' }),
  });
  ends.push(service.close);
  return { ...service, user: (await answer.json()) as { readonly token: string } };
};
type Service = Awaited<ReturnType<typeof startService>>;

/** Addresses and tokens are other ones each time. */
const PLACEHOLDERS = (service: Service) => [
  ['http://service', service.url],
  ['the-token', service.user.token],
];

const startApp = async (service: Service) => {
  const actions: AppAction[] = [];
  const modules = {
    ...require('@/core/store/persistence/storePersistence'),
    ...require('@/core/store/persistence/journal'),
    ...require('@/core/session/sessionMiddleware'),
    ...require('@/core/synchronisation/synchronisation'),
    ...require('@/core/store/request/apiClient'),
    ...require('@/core/store/reducers'),
  };
  modules.initApiClient({
    appConfig: {
      apiUrl: `${service.url}/api/v`,
      websocketUrl: service.url,
      appName: 'test',
      appFlavour: 'test',
      appVersion: '1.0.0',
      environment: 'dev',
    },
  });
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    actions.push(action as AppAction);
    return next(action);
  };
  const store: AppStore = require('@/core/store/store').configureStore([
    modules.sessionMiddleware,
    modules.journalMiddleware,
    record,
  ])(modules.buildReducers());
  await lastValueFrom(modules.initStorePersistence({ store }));
  await passTurns(50);
  ends.push(() => store.dispatch({ type: 'LOGOUT' }));
  return {
    ...store,
    actions,
    whenJournaled: modules.whenJournaled as () => Promise<void>,
    synchronise: () =>
      lastValueFrom(store.dispatch(modules.syncTempData() as Thunk<Observable<void>>), {
        defaultValue: undefined,
      }),
  };
};

/** The collections of the journal, each with what waits there. */
const listWaiting = (state: AppState): Readonly<Record<string, readonly string[]>> => {
  const { PENDING_COLLECTIONS, readCollection } = require('@/core/store/persistence/pendingCollections');
  return Object.fromEntries(
    PENDING_COLLECTIONS.map((collection: import('../pendingCollections').PendingCollection) => {
      const { slice, field, isPending = () => true } = collection;
      return [`${slice}/${field}`, [...readCollection(state, collection).filter(isPending).keys()]];
    }),
  );
};

/** They go when somebody sends them, or with what they belong to. */
const STAYS = ['lessonsActive/timeSpentByCid', 'comment/drafts', 'userActivity/formDrafts'];

const keepDevice = async (name: string): Promise<void> => {
  const heldAt = Date.now();
  stopClock(heldAt);
  const service = await startService();
  const app = await startApp(service);
  const { LOGIN, CHANGE_OWNER_MEMBER_ID } = require('@/core/store/actions/generalActionTypes');
  app.dispatch({ type: `${LOGIN}_RESOLVED`, payload: service.user });
  app.dispatch({ type: CHANGE_OWNER_MEMBER_ID, _ownerMemberId: '5eed01000000000000000001' });
  await require('./makeUnsentWork').makeUnsentWork(app);
  await app.whenJournaled();
  await passTurns(300);
  const missing = Object.entries(listWaiting(app.getState())).filter(([, ids]) => !ids.length);
  expect(missing).toEqual([]);
  let text = JSON.stringify({ heldAt, databases: await readDatabases() }, undefined, 1);
  for (const [placeholder = '', value = ''] of PLACEHOLDERS(service))
    text = text.replaceAll(value, placeholder);
  writeFileSync(path.join(FOLDER, `${name}.json`), `${text}\n`);
};

beforeEach(() => {
  jest.resetModules();
});
afterEach(async () => {
  for (const end of ends.splice(0).reverse()) await end();
  jest.useRealTimers();
});

if (NEW_DEVICE) it('keeps what this version leaves on a device', () => keepDevice(NEW_DEVICE));

const names = readdirSync(FOLDER).map((file) => path.parse(file).name);
it.each(names)('sends what devices held at %s', async (name) => {
  let text = readFileSync(path.join(FOLDER, `${name}.json`), 'utf8');
  stopClock(JSON.parse(text).heldAt);
  const service = await startService();
  for (const [placeholder = '', value = ''] of PLACEHOLDERS(service))
    text = text.replaceAll(placeholder, value);
  const { databases }: HeldDevice = JSON.parse(text);
  await fillDatabases(databases);
  const app = await startApp(service); // Every record of the journal is where the app looks for it.
  const entries = Object.values(databases).flatMap(({ journal = [] }) => journal.map(([, entry]) => entry));
  const lost = (entries as readonly import('@/platform/journalStore/types').JournalEntry[]).filter(
    ({ slice, field, id }) => {
      const collection = (app.getState() as unknown as Record<string, Record<string, unknown>>)[slice]?.[
        field
      ];
      return !(isMap(collection) && collection.has(id));
    },
  );
  expect(lost).toEqual([]);
  expect(entries.length).toBeGreaterThan(0);

  for (let pass = 0; pass < 3; pass += 1) await app.synchronise();
  const waiting = Object.entries(listWaiting(app.getState())).filter(([place]) => !STAYS.includes(place));
  expect(waiting.filter(([, ids]) => ids.length)).toEqual([]);
  // Nothing was given up, or refused for a while, because the service doesn't know what it belongs to.
  const refusals = /FORGET_PENDING|HOLD_DELETED_TIP|SEND_.*_REJECTED/;
  expect(app.actions.filter(({ type }) => refusals.test(type))).toEqual([]);

  const { takeFormDraft } = require('@/common/forms/useFormDraft');
  const [kept] = app.getState().userActivity.formDrafts.values();
  expect(takeFormDraft(kept, { address: '' }, true)).toMatchObject({
    address: 'Room 4',
    id: expect.any(String),
  });
});
