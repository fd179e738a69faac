/*
 * Tests what a link with a login token does to the session that is there: renew it, replace it,
 * ask first or leave it alone. The real reducers and session middleware run in a fresh store for
 * each start, while the service, the device's storage and the crash reports are replaced. The
 * waiting sign-in lives outside that store, so a second start in one test behaves like a page
 * loaded anew. Several tests depend on whether a sign-out comes before, during or after the link's
 * request.
 */
import { waitFor } from '@testing-library/react';
import { PORTALS } from '@/common/dialogs/portals/portals';
import { isHostedPerson } from '@/core/embedding/hostedPerson';
import { sessionMiddleware } from '@/core/session/sessionMiddleware';
import { LOGIN, LOGOUT } from '@/core/store/actions/generalActionTypes';
import { buildReducers } from '@/core/store/reducers';
import { resolve } from '@/core/store/request/suffixes';
import { configureStore } from '@/core/store/store';
import { noteDeparture } from '@/platform/departure/departure';
import { ENDED_SESSION_KEY, REFUSED_SESSION_KEY } from '@/platform/keyValueStore/types';
import { startService } from '@/rooms/auth/testing/signInService';
import { resumeSignIn, tentativelyLogUserFromUrl } from './offerTokenLogin';
import { getWaitingSignIn, keepWaitingSignIn } from './waitingSignIn';

jest.mock('@/platform/crashReporting/crashReporting', () => ({ captureException: jest.fn() }));

const sessionOf = (name: string) => ({ _id: name, firstName: name, token: `session of ${name}` });

/**
 * Jest lifts the mock below above the imports and lets its factory use an outer variable only if
 * the name begins with "mock". The map is read when a test asks for items, by which time it
 * exists.
 */
const mockDevice = new Map<string, number>();
jest.mock('@/platform/keyValueStore/keyValueStore', () => ({
  deviceStorage: {
    // Gives pairs of key and value in the order asked for, with undefined for a key that was never
    // set.
    getMultipleItems: async (keys: readonly string[]) => keys.map((key) => [key, mockDevice.get(key)]),
  },
}));
beforeEach(() => mockDevice.clear());

/** Alex is signed in, and links bring sessions of whom they name. */
const start = () => {
  const calls = startService({
    'login-with-token': (body) => {
      // The part before the dash names whose session the link brings: alex-new gives alex. Of the
      // endings only "lost" has a meaning, a 503 answer; the others just make one link differ from
      // another.
      const [name = '', way] = JSON.parse(body).token.split('-');
      return way === 'lost' ? [503] : [200, sessionOf(name)];
    },
    logout: () => [200],
  });
  const store = configureStore([sessionMiddleware])(buildReducers());
  // Puts a session straight into the store without a request, so the calls counted in the tests
  // come from links and sign-outs.
  const signIn = (name: string) => store.dispatch({ type: resolve(LOGIN), payload: sessionOf(name) });
  signIn('alex');
  // Resolves on an error as well as on completion, so a test can await a lost link without
  // catching anything.
  const open = (token: string) =>
    new Promise<void>((complete) => {
      store
        .dispatch(tentativelyLogUserFromUrl(`app://open?token=${token}`))
        .subscribe({ complete, error: complete });
    });
  // The open question's props, with its two answers as functions, or undefined when no question
  // stands.
  const getQuestion = () =>
    store.getState().portalSystem.portals.find(({ type }) => type === PORTALS.OTHER_ACCOUNT)?.props as
      | Readonly<Record<'onAccept' | 'onDecline', () => void>>
      | undefined;
  const getToken = () => store.getState().userProfile.token;
  // The user's own sign-out. It carries no logoutConfig, which is what tells it from a session
  // that the service refused.
  const signOut = () => store.dispatch({ type: LOGOUT });
  /** The service refuses the session. */
  const runOut = () => store.dispatch({ type: LOGOUT, logoutConfig: { fromAuthError: true } });
  const resume = () => store.dispatch(resumeSignIn()).subscribe();
  return { calls, open, getQuestion, getToken, signIn, signOut, runOut, resume };
};

it("renews somebody's session by their own link, and asks nothing", async () => {
  const { open, getQuestion, getToken, calls } = start();
  await open('alex-new');
  expect(getQuestion()).toBeUndefined();
  expect(getToken()).toBe('session of alex');
  await open('alex-new');
  // The second opening of the same link made no request.
  expect(calls).toHaveLength(1);
});

it.each(['alex-late', 'mia-late'])(
  'signs nobody in again who signs out before %s is answered',
  async (token) => {
    const { open, getQuestion, getToken, signOut } = start();
    // Not awaited yet, so the sign-out on the next line falls between the request and its answer.
    const opening = open(token);
    signOut();
    await opening;
    expect(getQuestion()).toBeUndefined();
    expect(getToken()).toBeUndefined();
  },
);

it("asks before somebody else's link ends a session, once however often it comes", async () => {
  const { open, getQuestion, getToken, calls } = start();
  await open('mia-1');
  await open('mia-1');
  expect(calls).toHaveLength(1);
  expect(getQuestion()).toMatchObject({ name: 'mia' });
  expect(getToken()).toBe('session of alex');

  getQuestion()?.onDecline();
  expect(getQuestion()).toBeUndefined();
  expect(getToken()).toBe('session of alex');
  await waitFor(() => expect(calls.at(-1)).toMatchObject({ path: 'logout' }));
  // The session fetched for mia is not going to be used, so it is ended at the service. It is her
  // token that goes out, not that of alex, who stays signed in.
  expect(calls.at(-1)?.body).toContain('session of mia');

  // A declined link isn't remembered as done: opened again, it brings the question back.
  await open('mia-1');
  getQuestion()?.onAccept();
  await waitFor(() => expect(getToken()).toBe('session of mia'));
  expect(getQuestion()).toBeUndefined();
});

it('asks nothing of somebody who comes back from the sign-on page', async () => {
  const { open, getQuestion, getToken } = start();
  // With a departure noted, the next link counts as the user's own return and replaces the session
  // without a question.
  noteDeparture();
  await open('company-1');
  expect(getQuestion()).toBeUndefined();
  expect(getToken()).toBe('session of company');
});

it("keeps in mind for whom a hosting page's link has come", async () => {
  const { open, signOut, runOut } = start();
  const asking = open('mia-6');
  // Nobody is noted before the service has said whose link it is.
  expect(isHostedPerson('alex')).toBe(false);
  await asking;
  expect([isHostedPerson('alex'), isHostedPerson('mia')]).toEqual([false, true]);
  signOut();
  // Somebody else comes back from the sign-on page.
  noteDeparture();
  await open('company-2');
  // The return from the sign-on page signs company in but doesn't change for whom the hosting
  // page's link came.
  expect([isHostedPerson('company'), isHostedPerson('mia')]).toEqual([false, true]);
  // No departure is noted this time, so zoe's link counts as the hosting page's and she takes
  // mia's place.
  runOut();
  await open('zoe-2');
  expect([isHostedPerson('mia'), isHostedPerson('zoe')]).toEqual([false, true]);
});

it.each([
  ['while the link is asked', false],
  ['while the question stands', true],
])('puts nobody off whose link meets a session that runs out %s', async (_name, hasAsked) => {
  const { open, getQuestion, getToken, runOut } = start();
  const opening = open('zoe-1');
  // Without this wait the session runs out while the request is still under way; with it, while
  // the question is open. Either way no session is left to protect, so zoe is signed in unasked.
  if (hasAsked) await opening;
  expect(Boolean(getQuestion())).toBe(hasAsked);
  runOut();
  await waitFor(() => expect(getToken()).toBe('session of zoe'));
  expect(getQuestion()).toBeUndefined();
});

it('asks again when the page is loaded anew before the answer', async () => {
  await start().open('mia-3');
  // A new store with alex signed in again. Only what was kept outside the first store can bring
  // the question back.
  const { getQuestion, resume, getToken } = start();
  resume();
  expect(getQuestion()).toMatchObject({ name: 'mia' });
  getQuestion()?.onDecline();
  // A second resume shows that declining also removed the kept sign-in.
  resume();
  expect(getQuestion()).toBeUndefined();
  expect(getToken()).toBe('session of alex');
});

it('forgets the link when the person who was asked signs out', async () => {
  const { open, signOut, getToken, resume } = start();
  await open('mia-4');
  signOut();
  expect(getWaitingSignIn()).toBeUndefined();
  resume();
  expect(getToken()).toBeUndefined();
});

it('forgets a link that was lost on the way when somebody signs in by hand', async () => {
  const { open, signOut, signIn } = start();
  signOut();
  await open('mia-lost');
  // A 503 doesn't use the link up; it stays waiting until someone signs in by hand.
  expect(getWaitingSignIn()).toBeDefined();
  signIn('zoe');
  expect(getWaitingSignIn()).toBeUndefined();
});

/**
 * Times in milliseconds, on either side of the moment when a test keeps its sign-in: one second
 * after the epoch, and a minute from now.
 */
const EARLIER = 1000;
const LATER = Date.now() + 60_000;

// A kept answer is used where the ended session had been refused, but not where somebody signed
// out. A link without an answer is asked about again, unless a session ended after the link was
// kept.
it.each([
  ['takes the place of a session that was refused in another page', true, EARLIER, EARLIER, 'mia'],
  ['signs nobody in where somebody has signed out in another page', true, EARLIER, undefined, undefined],
  ['goes on after a bad line', false, EARLIER, undefined, 'mia'],
  ['is over where somebody else has been here since', false, LATER, undefined, undefined],
])('a link %s', async (_case, hasAnswer, ended, refused, name) => {
  const { signOut, getToken, resume } = start();
  // Has to come before the sign-in is kept, because signing out forgets a waiting one.
  signOut();
  mockDevice.set(ENDED_SESSION_KEY, ended);
  if (refused) mockDevice.set(REFUSED_SESSION_KEY, refused);
  keepWaitingSignIn({ login: { token: 'mia-5' }, session: hasAnswer ? sessionOf('mia') : undefined });
  // A function added to a subscription runs when it ends, by completion or by error. Without this
  // wait the cases that expect nobody would pass before resume had done anything.
  await new Promise<void>((end) => resume().add(end));
  await waitFor(() => expect(getToken()).toBe(name && `session of ${name}`));
  expect(getWaitingSignIn()).toBeUndefined();
});
