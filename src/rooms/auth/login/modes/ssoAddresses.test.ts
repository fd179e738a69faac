/*
 * Runs withAssociationTokens over a SAML address with a query, a SAML one that can't be parsed and
 * an OAuth one.
 */
import { withAssociationTokens } from './ssoAddresses';

it('tells the sign-on pages, and no other, which account is to be linked', () => {
  const addresses = withAssociationTokens(
    [
      { loginType: 'saml', loginSsoUrl: 'https://sso.example.org/login?org=1' },
      { loginType: 'saml', loginSsoUrl: 'not an address' },
      { loginType: 'oauth', loginSsoUrl: 'https://oauth.example.org/' },
    ],
    { wechatAssociationToken: 'a&b', teamsAssociationToken: undefined },
  ).map(({ loginSsoUrl }) => loginSsoUrl);
  // The & of the token has to arrive as %26, or it would split the query. The undefined token adds
  // no parameter.
  expect(addresses).toEqual([
    'https://sso.example.org/login?org=1&wechatAssociationToken=a%26b',
    'not an address',
    'https://oauth.example.org/',
  ]);
});
