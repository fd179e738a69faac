/*
 * Checks that a sign-on which can't start shows an alert and offers another try.
 */
import { screen } from '@testing-library/react';
import { openPage, press, startService } from '@/rooms/auth/testing/signInService';
import { SsoLoginModal } from './SsoLoginModal';

it('says that the sign-on page did not open, and tries again', async () => {
  startService({});
  openPage(<SsoLoginModal />);
  expect(await screen.findByRole('alert')).toHaveProperty(
    'textContent',
    expect.stringContaining('An error occurred while trying to log in'),
  );
  // The service still has no answers, so the second try fails too and the button must come back.
  press('Retry');
  expect(await screen.findByRole('button', { name: 'Retry' })).toBeTruthy();
});
