/** @jest-environment node */
import { lastValueFrom } from 'rxjs';
import { fetchAll } from '@/core/learner-api/fetchAll';
import { type SignedInApp, startSignedInApp } from '@/core/learner-api/testing/signedInApp';
import { getContentFromCode, getScreenOfCode, getSessionFromCode } from './code/contentByCode';
import { refreshSearch } from './useSearchRefresh';

/**
 * One app and one store serve the tests, so what a test fetches stays there for those after it.
 */
let app: SignedInApp;

beforeAll(async () => {
  global.requestAnimationFrame ??= (work) => Number(setTimeout(work, 0));
  global.cancelAnimationFrame ??= (handle) => clearTimeout(handle);
  app = await startSignedInApp();
  // Without a default, lastValueFrom would reject if the stream completed without a value.
  await lastValueFrom(app.dispatch(fetchAll()), { defaultValue: null });
});
afterAll(() => app.close());

const searchesOf = async (text: string): Promise<readonly string[]> => {
  // The spy lets requests through and only records them, so the search really runs.
  const sendRequest = jest.spyOn(global, 'fetch');
  await lastValueFrom(app.dispatch(refreshSearch(text)));
  const urls = sendRequest.mock.calls.map(([url]) => String(url));
  sendRequest.mockRestore();
  // Keeps the last two parts of the address: one that ends in "/lessons/search?textSearch=fire"
  // becomes "lessons/search?textSearch=fire".
  return urls.filter((url) => url.includes('/search?')).map((url) => url.split('/').slice(-2).join('/'));
};

it('asks for what a text means once it is long enough to mean something', async () => {
  // Two characters are below the minimum of three, so the lists are refreshed but no search by
  // meaning is sent.
  expect(await searchesOf('fi')).toEqual([]);
  expect(await searchesOf('fire')).toEqual([
    'lessons/search?textSearch=fire',
    'tips/search?textSearch=fire',
    'track/search?textSearch=fire',
  ]);
});

it('leaves no list loading when the search is left early', async () => {
  // The requests start during dispatch, before anyone subscribes. Unsubscribing drops only the
  // joined result, and runToEnd carries each list to its end.
  app.dispatch(refreshSearch('')).subscribe().unsubscribe();
  const isLoading = () => {
    const { lessonsPrivate, tracks, lessonsCatalog } = app.getState();
    return lessonsPrivate.loading || tracks.status === 'loading' || lessonsCatalog.loading;
  };
  // Proves that loading had begun; otherwise the loop below could pass without waiting for
  // anything. A list that never finished would keep it going until Jest's time limit.
  expect(isLoading()).toBe(true);
  while (isLoading()) await new Promise((resolve) => setTimeout(resolve, 20));
});

// Typed codes are trimmed and put in upper case, so " lesson4 " is looked up as "LESSON4". Links
// are matched as they were given, before any search by code.
it.each([
  [' lesson4 ', { type: 'lesson' }],
  ['night7', { type: 'lesson' }],
  ['https://app.example.org/logged/home/start?lessonId=5eed05000000000000000040', { type: 'lesson' }],
  ['https://app.example.org/logged/home/start?lessonId=5eed05000000000000009999', null],
  ['https://app.example.org/logged/home/tracks/5eed06000000000000000001', { type: 'track' }],
  [
    'https://app.example.org/logged/home/capsule/5eed05000000000000000074/session/5eed08000000000000000008',
    { type: 'session' },
  ],
  ['nothing', null],
])('finds by the code "%s": %j', async (code, found) => {
  const content = await lastValueFrom(app.dispatch(getContentFromCode(code)));
  // Compares the kind alone, and lets null through as null.
  expect(content && { type: content.type }).toEqual(found);
});

// Only the part from "/logged/" on is kept, whatever the host. A link to a lesson gives undefined
// because getContentFromCode handles it.
it.each([
  ['https://app.example.org/logged/profile?tab=badges', '/logged/profile?tab=badges'],
  ['https://app.example.org/?token=stolen', undefined],
  // What it leads to is shown first.
  ['https://app.example.org/logged/home/start?lessonId=5eed05000000000000000040', undefined],
  ['AB12CD', undefined],
])('reads %s as the link to %s', (code, screen) => {
  expect(getScreenOfCode(code)).toBe(screen);
});

it('opens a track whose code only the service knows', async () => {
  const [track] = app.getState().tracks.tracks.values();
  // The answer carries the track itself, since a stored track can't be found by its code.
  await app.control('answer', {
    path: 'user/content/bycode',
    status: 200,
    body: { type: 'track', data: track },
  });
  expect(await lastValueFrom(app.dispatch(getContentFromCode('path1')))).toEqual({ type: 'track', track });
});

// Both failures must reach the caller; null would say that the code is wrong.
it('calls no code wrong while there is no line, or while the service fails', async () => {
  await app.control('answer', { path: 'user/content/bycode', status: 503 });
  await expect(lastValueFrom(app.dispatch(getContentFromCode('path1')))).rejects.toMatchObject({
    status: 503,
  });
  await app.control('offline', { seconds: 60 });
  await expect(lastValueFrom(app.dispatch(getContentFromCode('path1')))).rejects.toMatchObject({
    isNetworkError: true,
  });
  // Ends the 60 seconds early, because the tests that follow need the service.
  await app.control('offline', { seconds: 0 });
});

it('finds the session of a code in any case, and of the link that its presenter shows', async () => {
  const find = (code: string) => lastValueFrom(app.dispatch(getSessionFromCode(code)));
  const place = { lessonId: '5eed05000000000000000074', sessionId: '5eed08000000000000000008' };
  expect(await find(' K7m2p9 ')).toEqual(place);
  const path = `capsule/${place.lessonId}/session/${place.sessionId}`;
  expect(await find(`https://app.example.org/logged/home/${path}?userId=O&forceRegister=true`)).toEqual(
    place,
  );
  // This code belongs to a lesson, as the table above shows, but leads to no session, hence null.
  expect(await find('night7')).toBeNull();
  // getSessionFromCode passes the refusal on, whereas getContentFromCode turns it into null for
  // the same code.
  await expect(find('nothing')).rejects.toMatchObject({ status: 404 });
});

// The last one: requests go to the service of the latest app.
it('finds a session whose capsule the device has never had', async () => {
  // This second app skips fetchAll, so the lesson has to be fetched before its session can be
  // returned.
  const newcomer = await startSignedInApp();
  const content = await lastValueFrom(newcomer.dispatch(getContentFromCode('dat9qq')));
  expect(content?.type).toBe('session');
  await newcomer.close();
});
