/** @jest-environment node */
import { sessionMiddleware } from '@/core/session/sessionMiddleware';
import { CREATE_TIP_LOCAL, LOGIN, LOGOUT } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import type { EditableTip } from '@/core/store/state/tips';
import { configureStore } from '@/core/store/store';
import { editNotion, setOpenTip } from './editTipActions';
import { hasFileToUpload } from './saveTip';
import { uploadTipFiles } from './uploadQueue';

const mockRefused = new Set<string>();
const mockUploaded: string[] = [];
const mockRemoved: string[] = [];
/**
 * Runs while a file is under way, so that a test can look at the store or change the session at
 * that moment.
 */
let mockDuringUpload = (): void => {};
jest.mock('@/platform/ownFiles/ownFiles', () => ({
  // An address with "elsewhere" in it stands for a file that lies on another device of the author.
  hasOwnFile: async (address: string) => !address.includes('elsewhere'),
  removeOwnFile: async (address: string) => mockRemoved.push(address),
  uploadOwnFile: async (address: string) => {
    // Noted before the refusal is thrown, so mockUploaded counts attempts, not successes.
    mockUploaded.push(address);
    mockDuringUpload();
    if (mockRefused.has(address)) throw new Error('refused');
  },
}));

/**
 * Holds the editing name of the tip that another page has open, such as tip/open, in the form
 * getEditingName builds.
 */
let mockOpenElsewhere = '';
jest.mock('@/platform/tabs/tabs', () => ({
  ...jest.requireActual<object>('@/platform/tabs/tabs'),
  isHeldByOtherTab: (name: string) => name === mockOpenElsewhere,
}));

// Only these two lists start afresh. The fetch stub and the initRequest call of the first test
// stay in force, and the tests after it build on them.
beforeEach(() => {
  mockUploaded.length = 0;
  mockRemoved.length = 0;
});

/**
 * The cid also names the picture: "a" gives own-file:a.jpg. With its empty url it counts as still
 * to be uploaded.
 */
const makeTip = (cid: string): EditableTip => ({
  cid,
  tipsType: 'information',
  notion: { _id: cid, name: '', icons: [{ type: 'original', url: '', localUrl: `own-file:${cid}.jpg` }] },
});

it('sends file after file, and what was refused again in the next pass', async () => {
  global.fetch = jest.fn(async (address) => {
    const name = new URL(String(address)).searchParams.get('fileName');
    return new Response(JSON.stringify({ signedRequest: 'https://store/put', url: `https://store/${name}` }));
  });
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
  const store = configureStore()(buildReducers());
  for (const cid of ['a', 'elsewhere', 'b']) store.dispatch({ type: CREATE_TIP_LOCAL, tip: makeTip(cid) });
  const getPicture = (cid: string) => store.getState().memberTips.tempTips.get(cid)?.notion?.icons?.[0]?.url;

  mockRefused.add('own-file:a.jpg');
  // The refusal of a.jpg doesn't end the pass: b.jpg still goes, and a.jpg is left with an empty
  // url and the status "error".
  await store.dispatch(uploadTipFiles());
  expect([getPicture('a'), getPicture('b')]).toEqual(['', 'https://store/b.jpg']);
  expect(store.getState().memberTips.uploads.get('own-file:a.jpg')?.status).toBe('error');

  mockRefused.clear();
  const hasFile = () => hasFileToUpload(store.getState());
  // hasFileToUpload counts only the status "requested", so a.jpg must have left "error" by the
  // time its second attempt runs.
  mockDuringUpload = () => expect(hasFile()).toBe(true);
  await store.dispatch(uploadTipFiles());
  mockDuringUpload = () => {};
  expect(getPicture('a')).toBe('https://store/a.jpg');
  // One is left, which another device holds.
  expect(hasFile()).toBe(false);
  expect(mockUploaded).toEqual(['own-file:a.jpg', 'own-file:b.jpg', 'own-file:a.jpg']);
  // What has arrived is no longer needed here.
  expect(mockRemoved).toEqual(['own-file:b.jpg', 'own-file:a.jpg']);
});

it('does not send a file over and over that the store refuses', async () => {
  const store = configureStore()(buildReducers());
  store.dispatch({ type: CREATE_TIP_LOCAL, tip: makeTip('large') });
  mockRefused.add('own-file:large.jpg');
  // Ten passes make only two attempts: the first and one repetition. After that the file is left
  // alone for a while.
  for (let pass = 0; pass < 10; pass += 1) await store.dispatch(uploadTipFiles());
  expect(mockUploaded).toHaveLength(2);
  // Moves the clock on by an hour, after which one more attempt is made. The inner Date.now()
  // still gives the real time, because a new spy calls through until it is given a value.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await store.dispatch(uploadTipFiles());
  expect(mockUploaded).toHaveLength(3);
  clock.mockRestore();
});

it('passes over a file for which the service gives no place', async () => {
  const answer = global.fetch;
  const asked: string[] = [];
  global.fetch = jest.fn(async (address, options) => {
    const name = new URL(String(address)).searchParams.get('fileName') ?? '';
    asked.push(name);
    return name === 'refused.jpg' ? new Response('{}', { status: 403 }) : answer(address, options);
  });
  const store = configureStore()(buildReducers());
  for (const cid of ['refused', 'next']) store.dispatch({ type: CREATE_TIP_LOCAL, tip: makeTip(cid) });
  for (let pass = 0; pass < 10; pass += 1) await store.dispatch(uploadTipFiles());
  // The place for refused.jpg is asked for twice in ten passes, the same limit as for a refused
  // upload. next.jpg goes in between and is not held up.
  expect(asked).toEqual(['refused.jpg', 'next.jpg', 'refused.jpg']);
  expect(mockUploaded).toEqual(['own-file:next.jpg']);
  global.fetch = answer;
});

it('forgets a picture that was replaced before it went', async () => {
  const store = configureStore()(buildReducers());
  store.dispatch({ type: CREATE_TIP_LOCAL, tip: makeTip('a') });
  const choose = (cid: string) => store.dispatch(editNotion('a', { icons: makeTip(cid).notion?.icons }));
  // Each choice drops the picture before it: updateLocalTip finds the old address in the previous
  // tip but not in the new one, and forgets the file at once.
  choose('b');
  choose('c');
  await store.dispatch(uploadTipFiles());
  expect(mockUploaded).toEqual(['own-file:c.jpg']);
  expect(mockRemoved).toEqual(['own-file:a.jpg', 'own-file:b.jpg', 'own-file:c.jpg']);
  // Forgetting took the entries of a.jpg and b.jpg away. That of c.jpg stays after its arrival,
  // though the file itself is removed.
  expect([...store.getState().memberTips.uploads.keys()]).toEqual(['own-file:c.jpg']);
});

it('leaves the files of a tip to the page in which it is being written', async () => {
  const store = configureStore()(buildReducers());
  store.dispatch({ type: CREATE_TIP_LOCAL, tip: makeTip('open') });
  mockOpenElsewhere = 'tip/open';
  await store.dispatch(uploadTipFiles());
  expect(mockUploaded).toEqual([]);

  // Open in both pages: one that was forgotten must not hold up the other.
  store.dispatch(setOpenTip('open'));
  // The other page still holds the tip, but being open here comes first in getTipsWithOwnFiles, so
  // the file goes.
  await store.dispatch(uploadTipFiles());
  expect(mockUploaded).toEqual(['own-file:open.jpg']);
  mockOpenElsewhere = '';
});

it('leaves the files of a session that has ended, and holds up none of the next one', async () => {
  const store = configureStore([sessionMiddleware])(buildReducers());
  const signInAnew = (userId: string, ...cids: readonly string[]): void => {
    store.dispatch({ type: LOGOUT });
    store.dispatch({ type: resolve(LOGIN), payload: { _id: userId, token: userId } });
    for (const cid of cids) store.dispatch({ type: CREATE_TIP_LOCAL, tip: makeTip(cid) });
  };
  const answer = global.fetch;
  signInAnew('alex', 'a');
  // This request never answers, so the first session's pass hangs for good. The next session must
  // be able to send regardless.
  global.fetch = jest.fn(() => new Promise<Response>(() => {}));
  void store.dispatch(uploadTipFiles());
  // Gives the waiting promises a turn, so that the pass gets as far as it can before the session
  // changes.
  await new Promise(setImmediate);

  global.fetch = answer;
  signInAnew('sam', 'b', 'c');
  await new Promise(setImmediate);
  // The session changes while b.jpg is under way. So c.jpg is not sent any more, and b.jpg is not
  // removed from the device.
  mockDuringUpload = () => signInAnew('alex');
  await store.dispatch(uploadTipFiles());
  expect([mockUploaded, mockRemoved]).toEqual([['own-file:b.jpg'], []]);
  store.dispatch({ type: LOGOUT });
});
