import { lastValueFrom, type Observable } from 'rxjs';
import { CHANGE_OWNER_MEMBER_ID, LOGIN } from '@/core/store/actions/generalActionTypes';
import { getSavedSlices } from '@/core/store/persistence/savedSlices';
import { resolve } from '@/core/store/request/suffixes';
import { REHYDRATE } from '@/core/store/slices/restoreSlice';
import type { AppState } from '@/core/store/state/AppState';
import type { AppStore } from '@/core/store/store';
import type { Thunk } from '@/core/store/types';
import type { JournalChanges, JournalEntry } from '@/platform/journalStore/types';
import type { HttpRequest, HttpResponse, RequestFailure } from '@/platform/network/types';
import type { TabMessage } from '@/platform/tabs/types';
import type { MemoryService } from './service';

// Devices without screens. Each page has modules, a store and a journal of its own, as pages of a browser have.

export interface Device {
  readonly name: string;
  /** Requires the modules with which the tested kind talks to the service: each page needs its own. */
  readonly loadTools: () => unknown;
  readonly service: MemoryService;
  readonly slices: Map<string, string>;
  readonly journal: Map<string, JournalEntry>;
  readonly pages: Set<Page>;
  isOnline: boolean;
  /** The service takes what comes, and the line breaks before it has answered. */
  losesAnswers: boolean;
  /** Answers to such requests wait on the line until they are let go. */
  slow?: 'lists' | 'sendings';
  held: (() => void)[];
  /** What its pages tell each other waits until it is let go. */
  isBusy: boolean;
  heldMessages: (() => void)[];
}

type Modules = Pick<
  typeof import('@/core/store/persistence/journal'),
  'startJournal' | 'takeNewestRecords' | 'whenJournaled' | 'beforeSliceSave' | 'journalMiddleware'
> &
  typeof import('@/core/store/persistence/pendingCollections') &
  typeof import('@/core/synchronisation/synchronisation') &
  typeof import('@/core/session/sessionMiddleware') &
  typeof import('@/core/store/request/apiClient') &
  typeof import('@/core/store/reducers') &
  typeof import('@/core/store/store');

export interface Page extends Pick<AppStore, 'dispatch' | 'getState'> {
  readonly device: Device;
  readonly listeners: ((message: TabMessage) => void)[];
  readonly modules: Modules;
  readonly tools: unknown;
  isOpen: boolean;
}

type Mutable<Value> = { -readonly [Key in keyof Value]: Value[Key] };

const APP = {
  apiUrl: 'http://service/api/v',
  websocketUrl: '',
  appName: 'test',
  appFlavour: 'test',
  appVersion: '1.0.0',
  environment: 'dev',
} as const;

/** The page whose modules are being loaded: they belong to it from then on. */
let mockOpening: Page | undefined;
const mockComplaints: unknown[] = [];

const NO_LINE: RequestFailure = { isNetworkError: true, message: 'No line' };

const mockCall = async (page: Page | undefined, request: HttpRequest): Promise<HttpResponse> => {
  if (!page?.isOpen || !page.device.isOnline) throw NO_LINE;
  const { device } = page;
  const answer = device.service.call(request);
  if (device.losesAnswers && request.method !== 'GET') {
    await answer;
    throw NO_LINE;
  }
  if (device.slow === (request.method === 'GET' ? 'lists' : 'sendings')) {
    await answer.catch(() => {});
    await new Promise<void>((done) => device.held.push(done));
  }
  return answer;
};

jest.mock('@/platform/network/network', () => {
  const page = mockOpening;
  const { defer } = jest.requireActual<typeof import('rxjs')>('rxjs');
  return { sendHttpRequest: (request: HttpRequest) => defer(() => mockCall(page, request)) };
});
jest.mock('@/platform/crashReporting/crashReporting', () => ({
  captureException: (error: unknown) => mockComplaints.push(error),
  captureMessage: () => {},
}));
jest.mock('@/platform/journalStore/journalStore', () => {
  const page = mockOpening;
  const journal = page?.device.journal ?? new Map<string, JournalEntry>();
  const isKnown = ({ key, copy }: Pick<JournalEntry, 'key' | 'copy'>) =>
    !journal.has(key) || journal.get(key)?.copy === copy;
  return {
    journalStore: {
      readAll: async () => [...journal.values()],
      write: async ({ puts, followUps = [], deletes }: JournalChanges) => {
        await undefined;
        // A page that was closed writes nothing more.
        if (!page?.isOpen) return;
        for (const entry of puts) journal.set(entry.key, entry);
        for (const { entry, copy } of followUps)
          if (isKnown({ key: entry.key, copy })) journal.set(entry.key, entry);
        for (const entry of deletes) if (isKnown(entry)) journal.delete(entry.key);
      },
    },
  };
});
jest.mock('@/platform/tabs/tabs', () => {
  const page = mockOpening;
  return {
    ...jest.requireActual<object>('@/platform/tabs/tabs.native'),
    hearOtherTabs: (listener: Page['listeners'][number]) => page?.listeners.push(listener),
    tellOtherTabs: (message: TabMessage) => {
      if (!page?.isOpen) return;
      for (const other of page.device.pages)
        if (other !== page) {
          const deliver = (): void => {
            if (other.isOpen) for (const hear of other.listeners) hear(message);
          };
          if (page.device.isBusy) page.device.heldMessages.push(deliver);
          else queueMicrotask(deliver);
        }
    },
  };
});

/** Modules that remember nothing are loaded once, which takes a tenth of the time. */
const SHARED = [
  'immutable',
  'redux',
  'reselect',
  'rxjs',
  '@/core/context/appParamsSelectors',
  '@/core/context/configuration/memberConfig',
  '@/core/context/design/designSelectors',
  '@/core/model/battle/rules',
  '@/core/model/discussion/discussionSelectors',
  '@/core/model/lesson/sources',
  '@/core/model/progress/recordSelectors',
  '@/core/model/progress/scoring',
  '@/core/model/tip/editTips',
  '@/core/store/actions/generalActionTypes',
  '@/core/store/actions/memberActionTypes',
  '@/core/store/reducers',
  '@/core/store/request/readAnswer',
  '@/i18n/dates',
];
const shared = new Map(SHARED.map((name) => [name, require(name)]));
for (const [name, module] of shared) jest.doMock(name, () => module);

const loadModules = (page: Page): Pick<Page, 'modules' | 'tools'> => {
  let loaded: Pick<Page, 'modules' | 'tools'> | undefined;
  mockOpening = page;
  // What the test itself has imported would else be shared by all pages.
  jest.resetModules();
  jest.isolateModules(() => {
    const modules = {
      ...require('@/core/store/persistence/journal'),
      ...require('@/core/store/persistence/pendingCollections'),
      ...require('@/core/synchronisation/synchronisation'),
      ...require('@/core/session/sessionMiddleware'),
      ...require('@/core/store/request/apiClient'),
      ...require('@/core/store/reducers'),
      ...require('@/core/store/store'),
    };
    loaded = { modules, tools: page.device.loadTools() };
  });
  mockOpening = undefined;
  if (!loaded) throw new Error('No modules');
  return loaded;
};

/** Long enough for what the pages write and tell each other. */
export const settle = async (): Promise<void> => {
  for (let turn = 0; turn < 5; turn += 1) await new Promise(setImmediate);
};

export const createDevice = (
  name: string,
  service: MemoryService,
  loadTools: Device['loadTools'],
): Device => ({
  name,
  loadTools,
  service,
  slices: new Map(),
  journal: new Map(),
  pages: new Set(),
  isOnline: true,
  losesAnswers: false,
  held: [],
  isBusy: false,
  heldMessages: [],
});

/** Starts the app on a device: it finds what was saved, and what still waits. */
export const openPage = async (device: Device): Promise<Page> => {
  const page = { device, listeners: [], isOpen: true } as unknown as Mutable<Page>;
  Object.assign(page, loadModules(page));
  const { modules } = page;
  const { sessionMiddleware, journalMiddleware, configureStore, buildReducers } = modules;
  modules.initApiClient({ appConfig: APP });
  const store = configureStore([sessionMiddleware, journalMiddleware])(buildReducers());
  Object.assign(page, store);

  const { token, person } = device.service;
  store.dispatch({ type: resolve(LOGIN), payload: { _id: person._id, token } });
  store.dispatch({ type: CHANGE_OWNER_MEMBER_ID, _ownerMemberId: person.organisations[0] ?? null });
  const payload = Object.fromEntries([...device.slices].map(([key, text]) => [key, JSON.parse(text)]));
  store.dispatch({ type: REHYDRATE, payload });
  modules.startJournal(store);
  await modules.takeNewestRecords(store);
  device.pages.add(page);
  return page;
};

export const savePage = async ({ device, modules, getState }: Page): Promise<void> => {
  const state = getState();
  const keys = [...getSavedSlices(Object.keys(state) as (keyof AppState)[], true)];
  const afterSaves = keys.map(modules.beforeSliceSave);
  for (const key of keys) device.slices.set(key, JSON.stringify(modules.withoutPending(key, state[key])));
  for (const afterSave of afterSaves) afterSave();
  await settle();
};

/** A page that is closed, or killed, does nothing more. */
export const closePage = (page: Page): void => {
  (page as Mutable<Page>).isOpen = false;
  page.device.pages.delete(page);
};

/** What was reported since the last call. */
export const takeComplaints = (): readonly unknown[] => mockComplaints.splice(0);

/** What goes wrong on a bad line is part of the test. */
export const run = async (page: Page, work: Thunk<Observable<unknown>>): Promise<void> => {
  await lastValueFrom(page.dispatch(work), { defaultValue: undefined }).catch((error: RequestFailure) => {
    if (!error.isNetworkError) mockComplaints.push(error);
  });
  await settle();
};

export const synchronise = (page: Page): Promise<void> => run(page, page.modules.syncTempData());
