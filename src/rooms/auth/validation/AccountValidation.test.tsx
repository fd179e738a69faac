/*
 * Tests how an answer about a code is read, and the whole way of a signed-out user from a text
 * message to a session. The second test plays the service by path and goes through a code that is
 * too short, a wrong one and the right one, in that order, on the same page.
 */
import { screen, waitFor } from '@testing-library/react';
import texts from '@/i18n/bundles/sign-in/en.json';
import { openPage, press, startService, type } from '@/rooms/auth/testing/signInService';
import { AccountValidation } from './AccountValidation';
import { getCodeError, ValidationCodeError } from './validationRequests';

const { validation, byEmailButton, bySMSButton } = texts.login.secureAccount;

// Expiry needs both the flag and the exact message; the message alone is an ordinary code error,
// and an empty answer is none.
it.each([
  [{ validationCodeHasError: true, validationCodeMessage: 'MUST_ASK_FOR_NEW_TOKEN' }, 'CODE_EXPIRED'],
  [{ validationCodeMessage: 'MUST_ASK_FOR_NEW_TOKEN' }, 'CODE_ERROR'],
  [{ validationCodeHasError: true, validationCodeMessage: 'ANY' }, 'CODE_ERROR'],
  [{}, 'NO_ERROR'],
] as const)('the answer %j means %s', (answer, error) => {
  expect(getCodeError(answer)).toBe(ValidationCodeError[error]);
});

it('secures an account with the code of a text message, then signs in', async () => {
  // The `@` is written `%40` because the service compares paths as they were sent, encoded.
  const path = 'public/users/new%40example.org';
  const calls = startService({
    [`${path}/mobile-info`]: () => [200, { digits: '42' }],
    'public/users/send-sms-code-validation': () => [200],
    // A wrong code is answered with status 200 and a message, so the page has to find the error in
    // the body.
    [`${path}/code-validation/secure`]: (request) =>
      request.includes('code=12345') ? [200] : [200, { validationCodeMessage: 'INVALID_TOKEN' }],
    login: () => [200, { _id: 'new', token: 'session' }],
  });
  const { store } = openPage(
    <AccountValidation email="new@example.org" password="practice-123" needsCGUValidation={false} />,
  );
  // The choice appears after the answer with the digits has come, hence the waiting query.
  await screen.findByRole('button', { name: byEmailButton });
  expect(screen.getByText('XX-XX-XX-42')).toBeTruthy();
  press(bySMSButton);

  // Four characters are one short of a code, and pressing the button must send nothing.
  type(validation.SMSEnterCode, '1234');
  press(validation.SMSValidateButton);
  expect(calls.filter((call) => call.path.includes('code-validation/secure'))).toHaveLength(0);

  type(validation.SMSEnterCode, '11111');
  press(validation.SMSValidateButton);
  expect(await screen.findByText(validation.codeError)).toBeTruthy();

  // Typing again takes the old error away before the new code is sent.
  type(validation.SMSEnterCode, '12345');
  expect(screen.queryByText(validation.codeError)).toBeNull();
  press(validation.SMSValidateButton);
  // Nothing presses a sign-in button: the token in the store shows that signing in followed the
  // accepted code.
  await waitFor(() => expect(store.getState().userProfile.token).toBe('session'));
});
