/*
 * Runs the sign-in screen against a faked service, from the first press to the token in the store.
 * startService takes a handler for each path and gives back the list of calls, from which the
 * tests read what was sent and how often. open renders the page, puts the login settings into the
 * store and returns a reader of the token; giveEmail then walks through the first step, and
 * expectSession waits until the token is there.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import type { BuildScreens, CustomLoginProps, LoginConfig } from '@/core/context/build/types';
import { SAVE_APP_PARAMS } from '@/core/store/actions/appActionTypes';
import { openPage, press, startService, type } from '@/rooms/auth/testing/signInService';
import LegacyLoginScreen from './LegacyLoginScreen';

/**
 * Twelve characters, so it passes the rule that "short" breaks. None of them is escaped in a form
 * body, so the tests can look for it there as it stands.
 */
const PASSWORD = 'practice-123';
/** Requests leave half a second after the press. */
const SOON = { timeout: 10_000 };
/**
 * The status and the body of an answer that counts as a session. Its token is what expectSession
 * looks for.
 */
const SESSION = [200, { _id: 'alex', token: 'session' }] as const;

/**
 * The settings arrive after the first render, inside act, so that the page has taken them in
 * before the test goes on. Parts of the build lie beside loginConfig in the same overrides.
 */
const open = (loginConfig: LoginConfig = {}, screens: BuildScreens = {}) => {
  const { store } = openPage(<LegacyLoginScreen />);
  act(() => {
    store.dispatch({ type: SAVE_APP_PARAMS, payload: { overrides: { ...screens, loginConfig } } });
  });
  // Reads the store anew at each call, which waitFor needs in order to see the token arrive.
  return () => store.getState().userProfile.token;
};

/**
 * nextField tells which step must follow: in these tests a check answered with 403 leads to "Enter
 * your password", and one answered with 404 to "Choose a password".
 */
const giveEmail = async (email: string, nextField: string): Promise<void> => {
  type('Enter your email', email);
  press('Confirm');
  await screen.findByLabelText(nextField);
};

const expectSession = (getToken: () => unknown) => waitFor(() => expect(getToken()).toBe('session'), SOON);

it('signs in with e-mail and password, and says what is wrong with either', async () => {
  const calls = startService({
    'check-login': () => [403],
    login: (body) => (body.includes(PASSWORD) ? SESSION : [401]),
  });
  const getToken = open();
  type('Enter your email', 'alex@example');
  press('Confirm');
  expect(await screen.findByText('The format of your email is incorrect')).toBeTruthy();
  // The malformed address is stopped on the page, before any request.
  expect(calls).toHaveLength(0);

  // The capitals and the trailing space are typed on purpose: the body checked at the end holds
  // alex%40example.org.
  await giveEmail('Alex@Example.org ', 'Enter your password');
  type('Enter your password', 'wrong');
  press('Login');
  expect(await screen.findByText('Invalid login / password', {}, SOON)).toBeTruthy();

  type('Enter your password', PASSWORD);
  press('Login');
  await expectSession(getToken);
  // calls[0] is the check of the e-mail, calls[1] the login with the wrong password and calls[2]
  // the one that gave the session.
  expect(calls[2]?.body).toBe(`login=alex%40example.org&password=${PASSWORD}`);
});

it('leaves it to the page of deactivated accounts to say why nobody gets in', async () => {
  startService({ 'check-login': () => [403], login: () => [401, { code: '00001', userId: 'luis' }] });
  // OwnPart writes the refusal on the page, which gives the test something to wait for before it
  // looks for the missing message. It is declared further down, which works because tests run
  // after the whole module has been evaluated.
  open({}, { customLoginComponent: OwnPart });
  await giveEmail('left@example.org', 'Enter your password');
  type('Enter your password', PASSWORD);
  press('Login');
  await screen.findByText('Refused with 401', {}, SOON);
  // Screen readers may still hold what they were told before.
  expect(screen.queryByText('Invalid login / password', { ignore: '[role=status]' })).toBeNull();
});

it('makes an account that a shop vouches for, with a password that keeps the rule', async () => {
  const calls = startService({
    'check-login': () => [404],
    'login-zorq': (body) =>
      body.includes('parentPassword=right') ? SESSION : [401, { code: 'USER_PARENT_PASSWORD_INVALID' }],
  });
  const getToken = open({ type: 'zorq' });
  await giveEmail('new@example.org', 'Choose a password');
  type('Choose a password', 'short');
  press('Create an account');
  expect(await screen.findByText(/must be longer than 8 characters/)).toBeTruthy();
  // The one call is the check of the e-mail, so the short password has not been sent.
  expect(calls).toHaveLength(1);

  type('Choose a password', PASSWORD);
  type('Shop login', 'shop');
  type('Shop password', 'wrong');
  press('Create an account');
  expect(await screen.findByText('The shop password is incorrect', {}, SOON)).toBeTruthy();
  type('Shop password', 'right');
  press('Create an account');
  await expectSession(getToken);
});

it('signs in with what the organisation knows of its people, or as an outsider', async () => {
  const calls = startService({ 'login-against-ext-data': () => [401], 'check-login': () => [403] });
  open({
    type: 'ext-data',
    allowOutsiderLogin: true,
    validateFields: [
      { name: 'badgeNumber', fieldType: 'string' },
      { name: 'firstDay', fieldType: 'date' },
      { name: 'unknown', fieldType: 'picture' },
    ],
  });
  press('I am a collaborator');
  type('ID', 'E1');
  type('badgeNumber', '7');
  fireEvent.change(screen.getByLabelText('firstDay'), { target: { value: '2020-02-01' } });
  // A field type that the page can't draw is left out, while the fields beside it stay.
  expect(screen.queryByLabelText('unknown')).toBeNull();
  press('Login');
  expect(await screen.findByText('Invalid login / password', {}, SOON)).toBeTruthy();
  // On a busy machine a late request of another sign-in may come first.
  const body = calls.find(({ path }) => path.startsWith('login-against-ext-data'))?.body;
  expect(new URLSearchParams(body).get('identifier')).toBe('E1');
  expect(body).toContain('2020-02-01');

  // After a refusal the way back must still reach the chooser, from which an outsider goes on by
  // e-mail and password.
  press('Previous');
  press('I am not a collaborator');
  await giveEmail('alex@example.org', 'Enter your password');
});

it('has no session before the second factor', async () => {
  startService({
    'check-login': () => [403],
    // A status of 200 alone is no session: this answer has no token and asks for the second
    // factor.
    login: () => [200, { isMFAValidated: false, MFATokenId: 'first' }],
  });
  const getToken = open();
  await giveEmail('mara@example.org', 'Enter your password');
  type('Enter your password', PASSWORD);
  press('Login');
  expect(await screen.findByRole('button', { name: 'I have validated my connection' }, SOON)).toBeTruthy();
  expect(getToken()).toBeUndefined();
});

/**
 * Plays the part that a build may bring along. It sends the wrong password as long as there is no
 * failure and the right one after that, so two presses on Counter go through a refusal and then a
 * sign-in.
 */
const OwnPart = ({ sendLogin, err }: CustomLoginProps) => (
  <>
    <Text>{err ? `Refused with ${err.status}` : 'Nothing tried'}</Text>
    <Text onPress={() => sendLogin({ ldapLogin: 'counter-3', ldapPassword: err ? 'right' : 'wrong' })}>
      Counter
    </Text>
  </>
);

it('lets a part of the build sign in, and tells it what went wrong', async () => {
  const calls = startService({
    'login-wbt': (body) => (body.includes('password=right') ? SESSION : [401]),
  });
  const getToken = open({ type: 'wbt-ldap' }, { customLoginComponent: OwnPart });
  fireEvent.click(await screen.findByText('Counter'));
  await screen.findByText('Refused with 401', {}, SOON);
  fireEvent.click(screen.getByText('Counter'));
  await expectSession(getToken);
  // No e-mail is checked on this way: calls[0] is the refused attempt and calls[1] the accepted
  // one.
  expect(calls[1]?.body).toContain('counter-3');
});
