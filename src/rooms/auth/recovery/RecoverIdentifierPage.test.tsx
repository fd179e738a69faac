/*
 * Drives the recovery form against a started test service, first with an answer that has no login
 * and then with one. The handler reads the variable `login` at each call, so assigning it between
 * the two presses changes the second answer. The first press must show the not-found message and
 * post nothing; the second must post the shortened identifier and take the message away.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { openPage, press, startService, type } from '@/rooms/auth/testing/signInService';
import RecoverIdentifierPage from './RecoverIdentifierPage';

const SEARCH = 'Recover my identifier >>';

it('finds an identifier and hands it to the page that holds this one', async () => {
  let login: string | undefined;
  const calls = startService({ 'public/users/by-search-data': () => [200, { login }] });
  const post = jest.spyOn(window, 'postMessage').mockImplementation(() => {});
  openPage(<RecoverIdentifierPage />);

  press('Select country');
  fireEvent.click(await screen.findByText('France'));
  type('First name', 'Ella');
  type('Last name', 'Novak');
  // The date is still empty here, so three filled parts out of four must not enable the search.
  expect(screen.getByRole('button', { name: SEARCH }).getAttribute('aria-disabled')).toBe('true');
  fireEvent.change(screen.getByLabelText('Date of birth'), { target: { value: '1990-05-17' } });
  press(SEARCH);
  expect(await screen.findByText('Identifier not found')).toBeTruthy();
  expect(post).not.toHaveBeenCalled();
  expect(JSON.parse(calls[0]?.body ?? '')).toEqual({
    firstName: 'Ella',
    lastName: 'Novak',
    birthdate: '1990-05-17T00:00:00.000Z',
    countryCode: 'FRA',
  });

  login = 'E1001@login.example.org';
  press(SEARCH);
  await waitFor(() =>
    expect(post).toHaveBeenCalledWith('{"action":"onFinish","login":"E1001"}', window.location.origin),
  );
  expect(screen.queryByText('Identifier not found')).toBeNull();
});
