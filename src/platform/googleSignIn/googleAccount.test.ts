/*
 * Checks which answers of the sign-in page give a token, which count as a no and which throw.
 */
import { readRedirection } from './googleAccount';

it('takes the answer to its own question only', () => {
  expect(readRedirection('state=mine&access_token=a%2Fb', 'mine')).toEqual({
    accessToken: 'a/b',
    code: null,
  });
  expect(readRedirection('state=mine&error=access_denied', 'mine')).toBeUndefined();
  expect(() => readRedirection('state=mine&error=server_error', 'mine')).toThrow('server_error');
  expect(() => readRedirection('state=other&access_token=a', 'mine')).toThrow();
  // A missing state reads as null and fails the comparison too.
  expect(() => readRedirection('access_token=a', 'mine')).toThrow();
});
