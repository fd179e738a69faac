/*
 * Runs the whole sign-in screen against a pretended service: `startService` takes an answer for
 * each path and gives back the list of calls, and `open` renders `Login` and gives access to its
 * store. Tests drive the page by its visible labels, then check the texts, the requests sent, or
 * the session token in the store. An answer of 403 to `check-login` leads to the password field of
 * an existing account, 404 to the creation of a new one.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import texts from '@/i18n/bundles/sign-in/en.json';
import { openPage, press, startService, type } from '@/rooms/auth/testing/signInService';
import { Login } from './LoginScreen';

/**
 * Twelve characters, so it passes the rule of more than 8 that the account creation test checks.
 */
const PASSWORD = 'practice-123';

const open = (props: ComponentProps<typeof Login> = {}) => openPage(<Login {...props} />);

const pressEnter = (label: string): void => {
  fireEvent.keyDown(screen.getByLabelText(label), { key: 'Enter' });
};

/**
 * Waits for the field of the next step, because that step depends on the answer to `check-login`.
 * Callers name the field that fits the answer they have set up.
 */
const giveEmail = async (email: string, nextField: string): Promise<void> => {
  type('Enter your email address', email);
  press('Validate');
  await screen.findByLabelText(nextField);
};

it('signs in with e-mail and password, also when the screen goes before the answer comes', async () => {
  const calls = startService({
    'check-login': () => [403],
    // The answer depends on the body, so one service serves both the wrong attempt and the right
    // one.
    login: (body) => (body.includes(PASSWORD) ? [200, { _id: 'alex', token: 'session' }] : [401]),
  });
  const { store, unmount } = open();
  await giveEmail('Alex@Example.org', 'Enter your password');
  // The address was typed with capitals and is sent in lower case.
  expect(calls[0]?.body).toBe('{"email":"alex@example.org"}');

  type('Enter your password', 'wrong');
  press('Login');
  expect(await screen.findByText('Invalid password and / or email')).toBeTruthy();

  type('Enter your password', PASSWORD);
  pressEnter('Enter your password');
  // The screen goes right after Enter, with no wait between, so the session has to reach the store
  // without the component.
  unmount();
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'));
});

it('says that the line is dead, and not that the password is wrong', async () => {
  startService({ 'check-login': () => [403], login: () => [504] });
  open();
  await giveEmail('alex@example.org', 'Enter your password');
  type('Enter your password', PASSWORD);
  press('Login');
  // A 504 must not be read as a refusal: the 401 in the test above gives the text about the
  // password, this one the text about the network.
  expect(await screen.findByText('Network unavailable')).toBeTruthy();
});

it('calls no password wrong that is right for a deactivated account', async () => {
  startService({ 'check-login': () => [403], login: () => [401, { code: '00001', userId: 'luis' }] });
  const { store } = open();
  await giveEmail('left@example.org', 'Enter your password');
  type('Enter your password', PASSWORD);
  press('Login');
  await waitFor(() => expect(store.getState().appContext.errorCodesContainerCode).toBe('00001'), {
    timeout: 10_000,
  });
  // Absence proves something only after the answer has been handled, hence the wait for the code
  // in the store first.
  expect(screen.queryByText('Invalid password and / or email')).toBeNull();
});

it('drops the check of an address that is corrected meanwhile', async () => {
  startService({ 'check-login': () => [404] });
  open();
  type('Enter your email address', 'alexx@example.org');
  pressEnter('Enter your email address');
  // Nothing is awaited between Enter and the correction, so the address changes while the check is
  // still under way.
  type('Enter your email address', 'alex@example.org');
  // Leaves time for the late 404 to arrive. Were it still followed, the page would move on to
  // account creation and the e-mail field would be gone.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(screen.getByLabelText('Enter your email address')).toHaveProperty('value', 'alex@example.org');
  expect(screen.getByRole('button', { name: 'Validate' })).toHaveProperty('disabled', false);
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
  // The one call is `check-login`: the short password was stopped before any request to create the
  // account.
  expect(calls).toHaveLength(1);

  type('Choose a password', PASSWORD);
  press('Create an account');
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'));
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
  // The forgotten-password form has a field with the same label as the step before, so the test
  // waits for its text before typing.
  await screen.findByText(texts.login.chooseNewPasswordText ?? '');
  type('Enter your password', PASSWORD);
  press('Send');
  expect(await screen.findByText(/An email has been sent to/)).toBeTruthy();
  // The address travels in the query with `@` written as `%40`, and the password in the body.
  expect(calls[1]).toEqual({
    path: 'public/mobile/change-password?email=alex%40example.org',
    body: `password=${PASSWORD}`,
  });
  // No password is typed again: the sign-in uses the one kept from the form.
  press('Login');
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'));
});

it('asks for the second factor before there is a session', async () => {
  const calls = startService({
    'check-login': () => [403],
    // Without the second identifier, the login answers with a pending factor and no token. The
    // session comes once the body carries `MFATokenId=second`.
    login: (body) =>
      body.includes('MFATokenId=second')
        ? [200, { _id: 'mara', token: 'session' }]
        : [200, { isMFAValidated: false, MFATokenId: 'first' }],
    'public/users/send-mfa-validation-code': () => [200, { MFATokenId: 'second' }],
    'public/users/evaluate-mfa-token': (body) => [200, { isMFAValidated: body.includes('second') }],
  });
  const { store } = open();
  await giveEmail('mara@example.org', 'Enter your password');
  type('Enter your password', PASSWORD);
  press('Login');

  // The page is a download of its own.
  const confirm = await screen.findByRole(
    'button',
    { name: 'I have validated my connection' },
    { timeout: 10_000 },
  );
  expect(store.getState().userProfile.token).toBeUndefined();
  // The page still holds `first`, which the evaluation answers with `isMFAValidated: false`.
  fireEvent.click(confirm);
  expect(await screen.findByText(/haven't validated your connection yet/)).toBeTruthy();

  press(texts.login.mfaConnection.validation.EmailResendButton);
  await waitFor(() => expect(calls.at(-1)?.path).toBe('public/users/send-mfa-validation-code'));
  // The click is inside the wait on purpose: the new identifier and the session arrive later, so
  // the check right after a click may fail, and each retry clicks again.
  await waitFor(() => {
    fireEvent.click(confirm);
    expect(store.getState().userProfile.token).toBe('session');
  });
});

it('offers the ways of the organisation, and e-mail among them', async () => {
  startService({});
  const authConfigs = [{ loginType: 'saml', loginKey: 'insider', loginSsoUrl: 'https://sso.example.org/' }];
  open({
    customLoginConfig: { authConfigs, allowOutsiderLogin: true, outsiderStyle: { position: 'top' } },
  });
  await screen.findByRole('button', { name: 'I am a collaborator' });
  const names = screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'));
  // `position: 'top'` puts the outsider's button first. Only the first two names are compared, so
  // other buttons may follow them.
  expect(names.slice(0, 2)).toEqual(['I am not a collaborator', 'I am a collaborator']);

  press('I am not a collaborator');
  expect(screen.getByLabelText('Enter your email address')).toBeTruthy();
  press('Previous');
  // The chooser is loaded lazily, so it is awaited, while the e-mail form above is there at once.
  expect(await screen.findByRole('button', { name: 'I am a collaborator' })).toBeTruthy();
});
