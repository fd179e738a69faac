/** @jest-environment node */
import 'fake-indexeddb/auto';
import { IDBFactory } from 'fake-indexeddb';
import { lastValueFrom } from 'rxjs';
import { allActiveLessons } from '@/core/model/progress/ownRecords';
import { makeAnswer } from '@/core/model/testing/makers';
import { CHANGE_IS_SHARED_DEVICE, CHANGE_LOCALE } from '@/core/store/actions/appActionTypes';
import {
  CHANGE_OWNER_MEMBER_ID,
  CREATE_ACTIVE_LESSON,
  CREATE_NEW_COMMENT,
  CREATE_OR_UPDATE_TIP,
  CREATE_TIP_LOCAL,
  FETCH_ACTIVE_LESSONS,
  FETCH_LESSON_SESSIONS_FOR_LESSON,
  FETCH_USER_TIPS_METRICS,
  HOLD_DELETED_TIP,
  LOGIN,
  LOGOUT,
  RECEIVE_DISCUSSION_DATA,
  SEND_SHARE_LESSON,
  SEND_UPDATE_ACTIVE_LESSON,
  SHARE_LESSON,
  UPDATE_ACTIVE_LESSON,
  UPDATE_TIP_LOCAL,
} from '@/core/store/actions/generalActionTypes';
import { FETCH_LESSON_SESSIONS, UPDATE_LESSON_SESSION } from '@/core/store/actions/memberActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import { passTurns } from '@/helpers/testing/passTurns';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import type { TabMessage } from '@/platform/tabs/types';

/**
 * What the tests see and steer of a page. Each page that openTab opens has one, made by the mock
 * of the tabs module below.
 */
interface MockTab {
  readonly listeners: ((message: TabMessage) => void)[];
  isStartedAnew: boolean;
  /**
   * A deaf page gets no message but still tells the others, so it learns of their changes from the
   * device or not at all.
   */
  isDeaf?: boolean;
}
/**
 * Jest hoists the mock factories above the imports and lets them refer to outer variables whose
 * names begin with "mock". The array holds the pages in the order of their opening.
 */
const mockTabs: MockTab[] = [];

jest.mock('@/platform/crashReporting/crashReporting', () => ({ captureException: jest.fn() }));
// Both waits become timers without a delay, so work that a page puts off runs within a few turns
// and rest() is enough to see it done.
jest.mock('@/platform/scheduler/scheduler', () => ({
  onNextFrame: (work: () => void) => setTimeout(work),
  afterInteractions: (work: () => void) => setTimeout(work),
}));
// jest.isolateModules gives each page a fresh module registry, so this factory runs again for each
// and `own` belongs to one page. mockTabs lies outside the registries, which is how the pages find
// each other.
jest.mock('@/platform/tabs/tabs', () => {
  const own: MockTab = { listeners: [], isStartedAnew: false };
  mockTabs.push(own);
  return {
    hearOtherTabs: (listener: MockTab['listeners'][number]) => own.listeners.push(listener),
    // Messages arrive within the sender's call, and not at the sender itself. isDeaf is read at
    // each message, so a test may change it while the pages run.
    tellOtherTabs: (message: TabMessage) => {
      for (const tab of mockTabs)
        if (tab !== own && !tab.isDeaf) for (const listener of tab.listeners) listener(message);
    },
    startTabAnew: () => {
      own.isStartedAnew = true;
    },
  };
});

/**
 * Outlives openTab and is shared by the pages, so the test of a hosted start can reload a page and
 * find its session again. beforeEach does not clear it.
 */
const mockTabTexts = new Map<string, string>();
jest.mock('@/platform/tabStorage/tabStorage', () => ({
  getTabText: (key: string) => mockTabTexts.get(key),
  setTabText: (key: string, text: string) => mockTabTexts.set(key, text),
}));

type Modules = typeof import('./storePersistence') &
  typeof import('./lateSlices') &
  typeof import('./renewedToken') &
  typeof import('./journal') &
  typeof import('@/core/session/sessionMiddleware') &
  typeof import('@/core/store/reducers') &
  typeof import('@/core/store/store');

/** A page of the browser: it has its own store, and shares the device with the others. */
const openTab = async (integrationType?: string) => {
  let modules: Modules | undefined;
  // State at module level, such as followDevice in renewedToken, must be separate for each page,
  // as it is in a browser. The fake IndexedDB is a global, so the pages still share one device.
  jest.isolateModules(() => {
    modules = {
      ...require('./storePersistence'),
      ...require('./lateSlices'),
      ...require('./renewedToken'),
      ...require('./journal'),
      ...require('@/core/session/sessionMiddleware'),
      ...require('@/core/store/reducers'),
      ...require('@/core/store/store'),
    };
  });
  if (!modules) throw new Error('No modules');
  const { configureStore, sessionMiddleware, journalMiddleware, buildReducers, ...persistence } = modules;
  const store = configureStore([sessionMiddleware, journalMiddleware])(buildReducers());
  await lastValueFrom(persistence.initStorePersistence({ store, integrationType }));
  await rest();
  // The page just loaded has pushed its tab last. This holds while pages are opened one after
  // another: two openTab calls at once could take each other's tab.
  const tab = mockTabs.at(-1);
  if (!tab) throw new Error('No tab');
  const getShares = () => [...store.getState().share.lessonsSharedTemp.keys()];
  return { ...store, ...persistence, tab, getShares };
};

/** Long enough for the frame after which the pages begin to write, and for what they tell each other. */
const rest = (): Promise<void> => passTurns(50);

/**
 * The token follows from the id: 'alex' gets 'of alex', the very token that the `refused` request
 * below carries.
 */
const signIn = (_id: string) => ({ type: resolve(LOGIN), payload: { _id, token: `of ${_id}` } });
const choose = (_ownerMemberId: string) => ({ type: CHANGE_OWNER_MEMBER_ID, _ownerMemberId });
const share = (clientId: string, text = '') => ({ type: SHARE_LESSON, lessonShared: { clientId, text } });
const confirm = (clientId: string) => ({ type: resolve(SEND_SHARE_LESSON), originalData: { clientId } });

// A new factory is an empty device. The array is emptied in place because the mocks hold on to
// this very array; pages of the test before then get no more messages.
beforeEach(() => {
  globalThis.indexedDB = new IDBFactory();
  mockTabs.length = 0;
});

it('keeps the session, and what its user made, for the next start', async () => {
  const first = await openTab();
  first.dispatch(signIn('alex'));
  first.dispatch(choose('A'));
  first.dispatch(share('one'));
  await first.whenJournaled();

  const second = await openTab();
  expect(second.getState().userProfile._id).toBe('alex');
  expect(second.getShares()).toEqual(['one']);
  expect(first.tab.isStartedAnew || second.tab.isStartedAnew).toBe(false);
});

it.each([
  ['is told', false],
  ['heard nothing', true],
])('never brings a signed-out person back from another page, which %s', async (_name, isDeaf) => {
  const [one, other] = [await openTab(), await openTab()];
  one.dispatch(signIn('alex'));
  await rest();
  expect(other.tab.isStartedAnew).toBe(true);

  const old = await openTab();
  old.tab.isDeaf = isDeaf;
  one.dispatch({ type: LOGOUT });
  one.dispatch(signIn('sam'));
  await rest();
  old.dispatch(share('of alex'));
  // A page that heard nothing still takes alex for signed in. Its sign-out comes after sam's
  // sign-in, and must not end sam's session.
  if (isDeaf) old.dispatch({ type: LOGOUT });
  old.fastUpdatePersistedData();
  await rest();
  expect(old.tab.isStartedAnew).toBe(true);

  const next = await openTab();
  expect(next.getState().userProfile._id).toBe('sam');
  expect(next.getShares()).toEqual([]);
  // The share made in the outdated page is kept for its own user: sam sees none, and alex finds it
  // after signing in again.
  next.dispatch({ type: LOGOUT });
  next.dispatch(signIn('alex'));
  await rest();
  expect(next.getShares()).toEqual(['of alex']);
});

it('goes on with the newest copy of a record, and sends nothing that another page has sent', async () => {
  const one = await openTab();
  one.dispatch(signIn('alex'));
  await rest();
  // The other page starts from 'first', the copy on the device, and has to replace it when this
  // page shares the same clientId again as 'second'.
  one.dispatch(share('kept', 'first'));
  const other = await openTab();
  one.dispatch(share('kept', 'second'));
  other.dispatch(share('sent'));
  await rest();
  expect(one.getShares().sort()).toEqual(['kept', 'sent']);
  expect(other.getState().share.lessonsSharedTemp.get('kept')).toMatchObject({ text: 'second' });

  one.dispatch(confirm('sent'));
  await rest();
  expect(other.getShares()).toEqual(['kept']);
  expect((await openTab()).getShares()).toEqual(['kept']);
});

it.each([
  ['', false],
  [', also when this page had shown a question meanwhile', true],
])(
  'keeps an answer that another page added while the ones before it were being sent%s',
  async (_case, hasShown) => {
    const [first, second] = [makeAnswer('first'), makeAnswer('second')];
    const record = { clientId: 'attempt', _lessonId: 'lesson', _userId: 'alex', answers: [first] };
    const one = await openTab();
    one.dispatch(signIn('alex'));
    one.dispatch(choose('A'));
    one.dispatch({ type: CREATE_ACTIVE_LESSON, payload: record, timestamp: 1 });
    await one.whenJournaled();
    // The record as it was when its sending began, with the first answer alone. The confirmation
    // below brings it along as originalData, although the device holds two answers by then.
    const sent = one.getState().lessonsActive.lessonsActiveTemp.get('lesson');

    // The second question is shown but not answered: the same answer without an end time or
    // results. Page one then also holds two answers, but its second is older than the finished one
    // that the other page writes at timestamp 3.
    const shown = { ...second, endTimeStamp: undefined, results: [] };
    if (hasShown)
      one.dispatch({
        type: UPDATE_ACTIVE_LESSON,
        payload: { ...record, answers: [first, shown] },
        timestamp: 2,
      });
    await one.whenJournaled();

    const other = await openTab();
    // From here page one hears nothing of the second answer. It handles the confirmation and saves
    // from its older memory, and must not overwrite what the device holds.
    one.tab.isDeaf = true;
    const answers = [first, second];
    other.dispatch({ type: UPDATE_ACTIVE_LESSON, payload: { ...record, answers }, timestamp: 3 });
    await other.whenJournaled();
    // The second page is closed here.
    one.dispatch({
      type: resolve(SEND_UPDATE_ACTIVE_LESSON),
      payload: { ...record, _id: 'kept' },
      originalData: sent,
    });
    one.fastUpdatePersistedData();
    await rest();

    const next = await openTab();
    expect(next.getState().lessonsActive.lessonsActiveTemp.get('lesson')?.answers).toEqual(answers);
    await one.takeNewestRecords(one);
    expect(one.getState().lessonsActive.lessonsActiveTemp.get('lesson')?.answers).toEqual(answers);
  },
);

it('goes on with what another page added, while the answer to the part before it is not written yet', async () => {
  const record = {
    clientId: 'attempt',
    _lessonId: 'lesson',
    _userId: 'alex',
    answers: [makeAnswer('first')],
  };
  const one = await openTab();
  one.dispatch(signIn('alex'));
  one.dispatch(choose('A'));
  one.dispatch({ type: CREATE_ACTIVE_LESSON, payload: record, timestamp: 1 });
  await one.whenJournaled();
  const originalData = one.getState().lessonsActive.lessonsActiveTemp.get('lesson');
  const other = await openTab();
  one.tab.isDeaf = true;
  const answers = [...record.answers, makeAnswer('second')];
  other.dispatch({ type: UPDATE_ACTIVE_LESSON, payload: { ...record, answers }, timestamp: 2 });
  await other.whenJournaled();

  // Reads fail in both pages, since they share this prototype. Page one gets its confirmation
  // while it can read nothing, and must still find the second answer once reading works again.
  const get = jest.spyOn(IDBObjectStore.prototype, 'get').mockImplementation(() => {
    throw new DOMException('Not now', 'UnknownError');
  });
  const payload = { ...record, _id: 'kept' };
  one.dispatch({ type: resolve(SEND_UPDATE_ACTIVE_LESSON), payload, originalData });
  await rest();
  get.mockRestore();
  await one.takeNewestRecords(one);
  expect(one.getState().lessonsActive.lessonsActiveTemp.get('lesson')?.answers).toEqual(answers);
});

const write = (_id: string) => ({
  type: CREATE_NEW_COMMENT,
  discussionId: 'discussion',
  comment: { _id, toCreate: true },
});
const tip = { cid: 'tip', notion: { _id: 'tip', name: 'old' } };
const rename = { type: UPDATE_TIP_LOCAL, tip: { ...tip, notion: { ...tip.notion, name: 'new' } } };
/**
 * Carries comment 'one' alone. Page one must not take this for the whole discussion, since 'two'
 * and 'three' still wait to be created.
 */
const hearReply = { type: RECEIVE_DISCUSSION_DATA, data: { _id: 'discussion', comments: [{ _id: 'one' }] } };

// In each case page one is deaf, and the news touches the very record that the other page has just
// changed. Writing page one's older copy would undo that change.
it.each([
  ['an event tells of a reply', [write('one'), write('two')], write('three'), hearReply],
  [
    'a tip begins its journey',
    [{ type: CREATE_TIP_LOCAL, tip }],
    rename,
    { type: CREATE_OR_UPDATE_TIP, payload: tip },
  ],
  [
    'a tip is gone from the service',
    [{ type: CREATE_TIP_LOCAL, tip }],
    rename,
    { type: HOLD_DELETED_TIP, tipCid: 'tip' },
  ],
])('keeps what was written in another page a moment before %s', async (_case, made, change, news) => {
  const one = await openTab();
  one.dispatch(signIn('alex'));
  one.dispatch(choose('A'));
  for (const action of made) one.dispatch(action);
  await rest();
  const other = await openTab();
  one.tab.isDeaf = true;
  other.dispatch(change);
  await other.whenJournaled();
  one.dispatch(news);
  await rest();

  const { comment, memberTips } = (await openTab()).getState();
  const names = memberTips.tempTips.valueSeq().map(({ notion }) => notion?.name);
  const replies = comment.discussions.get('discussion')?.comments.map(({ _id }) => _id);
  // One check serves both kinds. With a discussion, `replies` is a list and must be 'one', 'two',
  // 'three'; in the tip cases it is undefined, so the names of the waiting tips are compared with
  // 'new'.
  expect(replies ?? [...names]).toEqual(replies ? ['one', 'two', 'three'] : ['new']);
});

it('knows after a kill what the service has answered, and never sends it again', async () => {
  const record = {
    clientId: 'attempt',
    _lessonId: 'lesson',
    _userId: 'alex',
    answers: [makeAnswer('first')],
  };
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  tab.dispatch(choose('A'));
  await rest();
  tab.dispatch({ type: CREATE_ACTIVE_LESSON, payload: record, timestamp: 1 });
  const originalData = tab.getState().lessonsActive.lessonsActiveTemp.get('lesson');
  const payload = { ...record, _id: 'kept' };
  tab.dispatch({ type: resolve(SEND_UPDATE_ACTIVE_LESSON), payload, originalData });
  // A killed page gets no chance to save its slices, so the test waits for the journal and asks
  // for no other write.
  await tab.whenJournaled();

  const next = await openTab();
  // Gives the kept record and the number of waiting ones. A result of [payload, 0] means that the
  // confirmed record came back and nothing is left to send.
  const getRecords = () => {
    const { lessonsActive, lessonsActiveTemp } = next.getState().lessonsActive;
    return [lessonsActive.get('lesson'), lessonsActiveTemp.size];
  };
  expect(getRecords()).toEqual([payload, 0]);
  // Saving and reading once more must not bring the waiting copy back.
  next.fastUpdatePersistedData();
  await rest();
  await next.takeNewestRecords(next);
  expect(getRecords()).toEqual([payload, 0]);
});

it('shows after a kill what another answer of the service has confirmed', async () => {
  const record = {
    clientId: 'attempt',
    _lessonId: 'lesson',
    _userId: 'alex',
    answers: [makeAnswer('first')],
  };
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  tab.dispatch(choose('A'));
  await rest();
  tab.dispatch({ type: CREATE_ACTIVE_LESSON, payload: record, timestamp: 1 });
  await tab.whenJournaled();
  // The answer to the sending itself was lost.
  const results = [{ ...record, _id: 'kept', lastDate: '2' }];
  // This list holds the record with an _id, which confirms it as well as the lost answer would
  // have. The waiting copy goes at once, so the confirmed one has to reach the journal, or a kill
  // would take the lesson from view.
  tab.dispatch({ type: resolve(FETCH_ACTIVE_LESSONS), payload: { results } });
  expect(tab.getState().lessonsActive.lessonsActiveTemp.size).toBe(0);
  await tab.whenJournaled();

  const next = await openTab();
  expect(allActiveLessons(next.getState().lessonsActive).get('lesson')?.answers).toHaveLength(1);
});

it('keeps what waits for the organisation in which it was made, also where both know the same record', async () => {
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  tab.dispatch(choose('A'));
  tab.dispatch(share('one', 'for A'));
  tab.dispatch(choose('B'));
  expect(tab.getShares()).toEqual([]);
  tab.dispatch(share('one', 'for B'));
  // Both organisations have a share with the clientId 'one'. B is chosen when the confirmation
  // comes, so it takes away 'for B' and must leave 'for A' waiting.
  tab.dispatch(confirm('one'));
  await rest();
  expect(tab.getShares()).toEqual([]);
  tab.dispatch(choose('A'));
  await rest();
  expect(tab.getState().share.lessonsSharedTemp.get('one')).toMatchObject({ text: 'for A' });
});

it('sends no share again that the service confirmed while the device was being read', async () => {
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  tab.dispatch(share('one'));
  await rest();
  const reading = tab.takeNewestRecords(tab);
  // Each await yields a microtask turn and lets no timer run. The reading is then under way, and
  // what it finds may still contain the share that is confirmed meanwhile.
  for (let turn = 0; turn < 10; turn += 1) await undefined;
  tab.dispatch(confirm('one'));
  await reading;
  expect(tab.getShares()).toEqual([]);
});

it('tells once that the device takes nothing, and still leaves nothing of a user who signs out', async () => {
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  await rest();
  // Every put throws, so several writes fail in a row. The user gets one notification for them
  // together, and both shares stay in memory.
  const put = jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('No room', 'QuotaExceededError');
  });
  tab.dispatch(share('one'));
  tab.dispatch(share('two'));
  tab.fastUpdatePersistedData();
  await rest();
  expect(tab.getState().notificationSystem.notifications.size).toBe(1);
  expect(tab.getShares()).toEqual(['one', 'two']);

  // The device still refuses each put here, so a sign-out that relied on one would leave the token
  // for the next page to find.
  tab.dispatch({ type: LOGOUT });
  await rest();
  put.mockRestore();
  expect((await openTab()).getState().userProfile.token).toBeUndefined();
});

it('lets people sign in on a device that takes nothing', async () => {
  const tab = await openTab();
  const { add } = IDBObjectStore.prototype;
  // Fails as a full disk does: later, and with the whole transaction.
  const put = jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(function (this: IDBObjectStore) {
    // The first add succeeds and the second fails on the same key. A failed request that nobody
    // handles aborts its transaction, which takes the first one back too, so the next put fails in
    // the same way.
    add.call(this, 1, 'double');
    return add.call(this, 1, 'double');
  });
  tab.dispatch(signIn('alex'));
  tab.dispatch(choose('A'));
  await rest();
  put.mockRestore();
  // The session is missing on the device because it could not be written. The page must not take
  // that for a sign-out elsewhere.
  expect(tab.tab.isStartedAnew).toBe(false);

  tab.fastUpdatePersistedData();
  await rest();
  expect((await openTab()).getState().userProfile._id).toBe('alex');
});

it('keeps a sign-out, though the page is closed before it hears anything of the device', async () => {
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  tab.dispatch(share('of alex'));
  await rest();
  // This request never fires an event, so whoever waits for its result waits forever. The sign-out
  // has to reach the device without the result of a read.
  const get = jest.spyOn(IDBObjectStore.prototype, 'get').mockReturnValue({} as IDBRequest);
  tab.dispatch({ type: LOGOUT });
  await rest();
  get.mockRestore();

  const next = await openTab();
  expect(next.getState().userProfile.token).toBeUndefined();
  next.dispatch(signIn('sam'));
  expect(next.getShares()).toEqual([]);
  await rest();
  expect((await openTab()).getState().userProfile._id).toBe('sam');
});

it('leaves nothing to the next person when the device can no longer tell whose session it holds', async () => {
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  tab.dispatch({ type: resolve(FETCH_USER_TIPS_METRICS), payload: { tip: { like: 1 } } });
  tab.fastUpdatePersistedData();
  await rest();
  // Shows that the metrics did reach the device. Without this check, the zero further down would
  // prove nothing.
  expect((await openTab()).getState().tipsMetrics.metrics.size).toBe(1);
  // The text is not valid JSON, so the profile no longer names the owner of the other slices. Sam
  // must not be given alex's metrics.
  await deviceStorage.setItem('persist-root__userProfile', '{ damaged');

  const next = await openTab();
  next.dispatch(signIn('sam'));
  expect(next.getState().tipsMetrics.metrics.size).toBe(0);
  await rest();
  expect((await openTab()).getState().userProfile._id).toBe('sam');
});

it('brings along what an earlier version kept beside the journal', async () => {
  // Lays out the database by hand before a page opens it: a profile in 'values' and an empty
  // 'journal'. The upgrade handler runs because beforeEach has left no database.
  await new Promise<void>((done) => {
    const request = indexedDB.open('orva', 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore('journal');
      const profile = JSON.stringify({ _id: 'alex', token: 'of alex' });
      request.result.createObjectStore('values').put(profile, 'persist-root__userProfile');
    };
    request.onsuccess = () => {
      // By the rules of IndexedDB, an open connection would block a page that asks for a higher
      // version of the database.
      request.result.close();
      done();
    };
  });
  expect((await openTab()).getState().userProfile._id).toBe('alex');
  // A second start must find the profile as well. After the sign-out a third must not: what was
  // brought along may not come back from its former place.
  const again = await openTab();
  expect(again.getState().userProfile._id).toBe('alex');
  again.dispatch({ type: LOGOUT });
  await rest();
  expect((await openTab()).getState().userProfile._id).toBeUndefined();
});

const renew = (token: string) => ({ type: resolve(LOGIN), payload: { _id: 'alex', token } });
const refused = { method: 'GET' as const, url: '', headers: { authorization: 'Bearer of alex' } };

it.each([
  ['hears of it', false],
  ['heard nothing, and was refused', true],
])('goes on with the token that another page has renewed: it %s', async (_name, isDeaf) => {
  const one = await openTab();
  one.dispatch(signIn('alex'));
  await rest();
  const other = await openTab();
  other.tab.isDeaf = isDeaf;
  one.dispatch(renew('new'));
  await rest();
  expect(other.getState().userProfile.token).toBe(isDeaf ? 'of alex' : 'new');
  // The page that heard holds 'new', so the header 'Bearer of alex' differs from its token and the
  // result is true without a read. The deaf one still holds 'of alex', reads 'new' from the device
  // and dispatches it.
  expect(await other.takeRenewedToken(other.dispatch, other.getState, refused)).toBe(true);
  expect(other.getState().userProfile.token).toBe('new');
  expect(other.tab.isStartedAnew).toBe(false);
});

it('keeps in all pages what one was told of the device, whichever is closed last', async () => {
  const one = await openTab();
  one.dispatch(signIn('alex'));
  await rest();
  const other = await openTab();
  one.dispatch({ type: CHANGE_IS_SHARED_DEVICE, isSharedDevice: true });
  other.dispatch(share('one'));
  other.dispatch({ type: CHANGE_LOCALE, locale: 'fr' });
  // This page saves last. Its write must carry the mark that it heard from the other page, or the
  // next start would lose it.
  other.fastUpdatePersistedData();
  await rest();
  expect(other.getState().appContextNatif.isSharedDevice).toBe(true);
  expect((await openTab()).getState().appContextNatif.isSharedDevice).toBe(true);
});

it.each([
  ['has signed out', undefined, true],
  ['was refused', { fromAuthError: true }, false],
])(
  'knows, when the service refuses its token, whether somebody %s in another page',
  async (_name, logoutConfig, isLeft) => {
    const one = await openTab();
    one.dispatch(signIn('alex'));
    await rest();
    const other = await openTab();
    other.tab.isDeaf = true;
    one.dispatch({ type: LOGOUT, logoutConfig });
    await rest();
    // Not awaited: after a sign-out elsewhere the page starts anew and this promise never settles,
    // so an await would hang the test.
    void other.takeRenewedToken(other.dispatch, other.getState, refused);
    await rest();
    expect(other.tab.isStartedAnew).toBe(isLeft);
  },
);

it('brings no session back that ends while the device is asked for a newer token', async () => {
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  await rest();
  const asking = tab.takeRenewedToken(tab.dispatch, tab.getState, refused);
  // The sign-out falls between the start of the device read and its result. findRenewedToken
  // compares the sessions again after the read, so a token found for the ended one is dropped.
  tab.dispatch({ type: LOGOUT });
  expect(await asking).toBe(false);
  expect(tab.getState().userProfile.token).toBeUndefined();
});

it('leaves nothing of a hosted start on the device: the session goes with the tab, unsent work with the page', async () => {
  const page = await openTab('sco-lesson');
  page.dispatch(signIn('alex'));
  page.dispatch(share('one'));
  page.dispatch({ type: LOGOUT });
  page.dispatch(signIn('alex'));
  await rest();
  expect(page.getShares()).toEqual(['one']);

  // The reload finds alex through the tab storage but no share, since that lived in the first
  // page's memory. The last page starts without an integration type and finds nobody on the
  // device.
  const reloaded = await openTab('sco-lesson');
  expect([reloaded.getState().userProfile._id, reloaded.getShares()]).toEqual(['alex', []]);
  expect((await openTab()).getState().userProfile._id).toBeUndefined();
});

const session = (_id: string, text = '') => ({ _id, text, creationDate: new Date().toISOString() });
const list = (...sessions: readonly object[]) => ({
  type: resolve(FETCH_LESSON_SESSIONS),
  payload: sessions,
});
const getSize = ({ getState }: { readonly getState: () => AppState }) =>
  getState().lessonSession.lessonSessions.size;

/** Leaves megabytes of sessions on the device. */
const storeSessions = async (...own: readonly object[]) => {
  // 60 sessions with 20,000 characters of text each come to 1.2 million characters, enough for the
  // next start to put off reading them.
  const long = Array.from({ length: 60 }, (_, index) => session(`s${index}`, 'x'.repeat(20_000)));
  const tab = await openTab();
  tab.dispatch(signIn('alex'));
  await rest();
  tab.dispatch(list(...long, ...own));
  tab.updatePersistedDataAtRest(0);
  await rest();
  await rest();
};

it('reads megabytes of sessions once home is drawn, and neither loses nor forgets what came before', async () => {
  await storeSessions();

  const closedEarly = await openTab();
  expect(getSize(closedEarly)).toBe(0);
  closedEarly.dispatch({ type: UPDATE_LESSON_SESSION, payload: session('new') });
  // Memory holds one session here and the device 60. The save must not put the one in place of the
  // many.
  closedEarly.fastUpdatePersistedData();
  await rest();

  const second = await openTab();
  second.dispatch({ type: UPDATE_LESSON_SESSION, payload: session('new') });
  second.readLateSlices();
  await rest();
  // The 60 stored sessions and 'new', which counts once although two pages made it.
  expect(getSize(second)).toBe(61);
  second.dispatch({ type: UPDATE_LESSON_SESSION, payload: session('s1', 'changed') });
  second.fastUpdatePersistedData();
  await rest();

  const third = await openTab();
  third.readLateSlices();
  await rest();
  expect(getSize(third)).toBe(61);
  expect(third.getState().lessonSession.lessonSessions.get('s1')).toMatchObject({ text: 'changed' });

  const left = await openTab();
  left.dispatch({ type: LOGOUT });
  left.dispatch(signIn('sam'));
  left.readLateSlices();
  await rest();
  expect(getSize(left)).toBe(0);
});

it("has the user's own sessions at once, and completes them with the others", async () => {
  const registrations = [
    { _userId: 'alex', validations: { status: 'confirmed' } },
    { _userId: 'sam', user: { alias: 'Sam' } },
  ];
  const later = new Date(Date.now() + 60_000).toISOString();
  const own = { ...session('own'), _lessonId: 'one', registrations };
  const gone = { ...session('gone'), _lessonId: 'other', registrations };
  // Its end lies in 2020 while its start is a minute ahead. The end decides: the session must not
  // be among those shown at once.
  const over = { ...own, _id: 'over', endDate: '2020-01-01T00:00:00.000Z', startDate: later };
  // Alex is not registered here but presents the session, which makes it one of the user's own
  // too.
  const led = { ...session('led'), _lessonId: 'one', presenters: ['alex'] };
  await storeSessions(own, gone, over, led);

  const tab = await openTab();
  const read = () => tab.getState().lessonSession.lessonSessions;
  expect([...read().keys()].sort()).toEqual(['gone', 'led', 'own']);
  // The early copy is a shortened one: alex's registration is whole, while sam's is cut down to
  // the _userId until the late read restores the full record.
  expect(read().get('own')?.registrations).toEqual([registrations[0], { _userId: 'sam' }]);
  // Two changes come before the late read: 'led' gets a title, and an empty list for the lesson
  // 'other' removes 'gone'. The late read finds older copies of both and must override neither
  // change.
  tab.dispatch({ type: UPDATE_LESSON_SESSION, payload: { ...led, title: 'changed' } });
  const originalData = { lessonId: 'other' };
  tab.dispatch({ type: resolve(FETCH_LESSON_SESSIONS_FOR_LESSON), originalData, payload: [] });
  tab.readLateSlices();
  await rest();
  expect(getSize(tab)).toBe(62);
  expect(read().get('own')).toEqual(own);
  expect(read().get('led')?.title).toBe('changed');
  expect(read().has('gone')).toBe(false);

  tab.dispatch({ type: LOGOUT });
  await rest();
  const next = await openTab();
  // Sam is registered for 'own' as well, but nothing that was stored for alex may show up here.
  next.dispatch(signIn('sam'));
  expect(getSize(next)).toBe(0);
});
