/*
 * Drives the whole directory sign-in through its page against a simulated service. Each test gives
 * the identifier check another answer, which decides the step that follows. The recorded calls
 * show what was sent and in which order, and the token in the store tells that the sign-in went
 * through.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { LoginConfig } from '@/core/context/build/types';
import { SAVE_APP_PARAMS } from '@/core/store/actions/appActionTypes';
import { openPage, press, startService, type } from '@/rooms/auth/testing/signInService';
import ExtdataLogin from './ExtdataLogin';

const PASSWORD = 'practice-123';
const LOOK = { mainColor: '#1d4e89', mainColorText: 'white' };
const FIELDS: LoginConfig = { validateFields: [{ name: 'login.extData.birthdate', fieldType: 'date' }] };

const open = (loginConfig: LoginConfig = {}) => {
  const { store } = openPage(<ExtdataLogin {...LOOK} onGoBack={() => {}} />);
  // The page is mounted before the configuration is saved, so this dispatch can render it again
  // and has to run inside act.
  act(() => {
    store.dispatch({ type: SAVE_APP_PARAMS, payload: { overrides: { loginConfig } } });
  });
  return store;
};

const giveNumber = (): void => {
  // The blanks around the number are deliberate: the request bodies expected below hold a bare
  // E2001.
  type('Employee number', ' E2001 ');
  press('Validate');
};

/**
 * Reads the attribute as text, so a button without it counts as enabled.
 */
const isDisabled = (name: string): boolean =>
  screen.getByRole('button', { name }).getAttribute('aria-disabled') === 'true';

it('signs in with an employee number and what the organisation asks besides', async () => {
  const calls = startService({
    'check-login-with-lms-account': () => [200, {}],
    'login-against-ext-data': () => [200, { _id: 'enzo', token: 'session' }],
  });
  const store = open(FIELDS);
  giveNumber();
  const birthdate = await screen.findByLabelText('Date of birth');
  // The only configured question is still unanswered, which is enough to hold the button back.
  expect(isDisabled('Validate')).toBe(true);
  fireEvent.change(birthdate, { target: { value: '1990-05-17' } });
  press('Validate');

  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'));
  expect(calls[0]?.body).toBe('{"identifier":"E2001"}');
  // The body is URL-encoded, so it is decoded before the brackets can be compared. The configured
  // name is the key as it stands, dots included.
  expect(decodeURIComponent(calls[1]?.body ?? '')).toContain('fields[login.extData.birthdate]=1990-05-17');
});

it('secures the account where the organisation insists on it', async () => {
  // The check answers with 400, yet its body steers the next step: isSecureRequired brings up the
  // e-mail and password fields.
  const calls = startService({
    'check-login-with-lms-account': () => [400, { isSecureRequired: true, message: 'NO_SUCH_LMS_ACCOUNT' }],
    'login-against-ext-data': () => [200, { _id: 'elif', token: 'session' }],
  });
  const store = open();
  giveNumber();
  await screen.findByLabelText('Email');
  type('Email', 'Elif@Example.org');
  type('Choose a password in order to secure your account', 'short');
  // The e-mail is valid by now, so it is the short password alone that keeps the button disabled.
  expect(isDisabled('Validate')).toBe(true);
  type('Choose a password in order to secure your account', PASSWORD);
  press('Validate');
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'));
  // Typed with capitals, the address is expected in lower case.
  expect(decodeURIComponent(calls[1]?.body ?? '')).toContain('email=elif@example.org');
});

it('asks for the password of an account that has one, and changes a forgotten one', async () => {
  // The sign-in is answered by what its body holds: 200 with the right password, 401 with another.
  // One handler thus serves the failed attempt and the later good one.
  const calls = startService({
    'check-login-with-lms-account': () => [400, { message: 'MUST_ASK_PASSWORD' }],
    'login-against-ext-data': (body) =>
      body.includes(PASSWORD) ? [200, { _id: 'emma', token: 'session' }] : [401],
    'public/users/infos/E2001/email': () => [200, 'e…a@example.org'],
    'public/users/change-password-extdata': () => [200],
  });
  const store = open();
  giveNumber();
  await screen.findByLabelText('Enter your password');
  type('Enter your password', 'wrong');
  press('Validate');
  expect(await screen.findByText('Invalid login / password')).toBeTruthy();

  press('Forgotten password');
  expect(await screen.findByText('e…a@example.org')).toBeTruthy();
  type('Enter your new password', PASSWORD);
  press('Validate');
  await screen.findByLabelText('Enter your password');
  // Read before the next sign-in, which would put another call at the end of the list.
  expect(calls.at(-1)?.body).toBe(`{"identifier":"E2001","password":"${PASSWORD}"}`);

  type('Enter your password', PASSWORD);
  press('Validate');
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'));
});

it('says that a number is unknown', async () => {
  // This refusal leads to no other step; the message appears with the identifier field, in the
  // same words as for a wrong password.
  startService({ 'check-login-with-lms-account': () => [400, { message: 'INVALID_IDENTIFIER' }] });
  open();
  giveNumber();
  expect(await screen.findByText('Invalid login / password')).toBeTruthy();
});
