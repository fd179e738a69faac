/*
 * Drives the login screen and the store together, with `fetch` replaced by a small service. Each
 * test declares the answers by path, then types and presses as a user would, finding the fields by
 * their English labels. The recorded calls show what was sent, and the session token in the store
 * shows that a sign-in went through. The texts and the service address must be registered before
 * the first render, because labels and paths depend on them.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import texts from '@/i18n/bundles/en.json';
import { addBundle } from '@/i18n/translator';
import { buildReducers } from '@/store/reducers';
import { initRequest } from '@/store/request/requestHelper';
import { configureStore } from '@/store/store';
import { Login } from './LoginScreen';

interface Call {
  readonly path: string;
  readonly body: string;
}

type Answer = readonly [status: number, body?: object];

const PASSWORD = 'practice-123';

/** A service with one account, and the calls that it got. */
const startService = (answers: Readonly<Record<string, (body: string) => Answer>>): Call[] => {
  const calls: Call[] = [];
  global.fetch = jest.fn(async (url, options) => {
    const path = String(url).replace('https://service/', '');
    const body = String(options?.body ?? '');
    calls.push({ path, body });
    // The query is cut off for the lookup, so `public/mobile/change-password?email=...` finds its
    // entry, while the recorded path keeps it. An undeclared path answers 500, and an answer
    // without a body becomes `{}`.
    const [status, answer = {}] = answers[path.split('?')[0] ?? '']?.(body) ?? [500];
    return { ok: status < 300, status, text: async () => JSON.stringify(answer) } as Response;
  });
  // This is the same array that later calls are pushed to, so a test can read it at any point.
  return calls;
};

const open = () => {
  const store = configureStore()(buildReducers());
  const view = render(
    <Provider store={store}>
      <Login />
    </Provider>,
  );
  return { store, ...view };
};

const type = (label: string, text: string): void => {
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
};
const press = (label: string): void => {
  fireEvent.click(screen.getByRole('button', { name: label }));
};
const pressEnter = (label: string): void => {
  fireEvent.keyDown(screen.getByLabelText(label), { key: 'Enter' });
};

/**
 * The label to wait for tells which way the account check went: a 403 from `check-login` leads to
 * 'Enter your password', a 404 to 'Choose a password'.
 */
const giveEmail = async (email: string, nextField: string): Promise<void> => {
  type('Enter your email address', email);
  press('Validate');
  await screen.findByLabelText(nextField);
};

beforeAll(() => {
  addBundle('en', 'global-user', texts);
  initRequest(
    () => 'https://service',
    () => ({}) as never,
  );
});

it('signs in with e-mail and password, also when the screen goes before the answer comes', async () => {
  const calls = startService({
    'check-login': () => [403],
    // Looks for the password in the raw body, so the first attempt with 'wrong' gets a 401.
    login: (body) => (body.includes(PASSWORD) ? [200, { _id: 'alex', token: 'session' }] : [401]),
  });
  const { store, unmount } = open();
  await giveEmail('Alex@Example.org', 'Enter your password');
  // Typed with capitals, sent in small letters.
  expect(calls[0]?.body).toBe('{"email":"alex@example.org"}');

  type('Enter your password', 'wrong');
  press('Login');
  expect(await screen.findByText('Invalid password and / or email')).toBeTruthy();

  type('Enter your password', PASSWORD);
  pressEnter('Enter your password');
  // The screen goes within the 500 ms that `signIn` waits before it sends, so the request itself
  // starts without a screen. The token must reach the store all the same.
  unmount();
  // The delay before the request uses up half of the usual one-second limit of `waitFor`, hence
  // the longer one.
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'), { timeout: 2000 });
});

it('says that the line is dead, and not that the password is wrong', async () => {
  startService({ 'check-login': () => [403], login: () => [504] });
  open();
  await giveEmail('alex@example.org', 'Enter your password');
  type('Enter your password', PASSWORD);
  press('Login');
  expect(await screen.findByText('Network unavailable')).toBeTruthy();
});

it('creates an account only with a password that keeps the rule', async () => {
  const calls = startService({
    'check-login': () => [404],
    'public/users/': () => [200, { _id: 'new', token: 'session' }],
  });
  const { store } = open();
  await giveEmail('new@example.org', 'Choose a password');
  type('Choose a password', 'short');
  pressEnter('Choose a password');
  expect(await screen.findByText(/must be longer than 8 characters/)).toBeTruthy();
  // The one call is the account check: the short password was stopped before any request to create
  // the account.
  expect(calls).toHaveLength(1);

  type('Choose a password', PASSWORD);
  press('Create an account');
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'), { timeout: 2000 });
});

it('sends a new password for confirmation, then signs in with it', async () => {
  const calls = startService({
    'check-login': () => [403],
    'public/mobile/change-password': () => [200],
    login: () => [200, { _id: 'alex', token: 'session' }],
  });
  const { store } = open();
  await giveEmail('alex@example.org', 'Enter your password');
  press('Forgotten your password? Click here');
  type('Enter your password', PASSWORD);
  press('Send');
  expect(await screen.findByText(/An email has been sent to/)).toBeTruthy();
  // Index 0 is the account check, so the recovery is the second call.
  expect(calls[1]).toEqual({
    path: 'public/mobile/change-password?email=alex%40example.org',
    body: `password=${PASSWORD}`,
  });
  // No password is typed again: the flow still holds the one that was sent for confirmation.
  press('Login');
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'), { timeout: 2000 });
});
