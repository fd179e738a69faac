/*
 * Checks which addresses count as the app's own entry with a token, and how a token is read from a
 * link.
 */
import { doesUrlContainValidToken, getTokenOfUrl } from './tokenLinks';

// A subdomain passes, but `notlearn` fails because a dot must stand before the host. An empty
// token fails too.
it.each([
  ['https://learn.example.com?token=abc', true],
  ['https://learn.example.com/m/?token=abc&next=1', true],
  ['http://demo.learn.example.com/?token=abc', true],
  ['https://learn.example.com/?token=', false],
  ['https://learn.example.com/login?token=abc', false],
  ['https://evil.example.org/?next=learn.example.com/?token=abc', false],
  ['https://notlearn.example.com/?token=abc', false],
  ['javascript:learn.example.com/?token=abc', false],
  ['', false],
])('%s is an entry with a token: %s', (url, isValid) => {
  expect(doesUrlContainValidToken(url, 'learn.example.com')).toBe(isValid);
});

// The first row shows decoding, `a%2Fb` to `a/b`, and the fragment left out.
it.each([
  ['vivezadovo://open?token=a%2Fb#top', 'a/b'],
  ['https://any.example.org/login?x=1&token=t', 't'],
  ['https://any.example.org/login', undefined],
  [null, undefined],
])('%s carries the token %s', (url, token) => {
  expect(getTokenOfUrl(url)).toBe(token);
});
