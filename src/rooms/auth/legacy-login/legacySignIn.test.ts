/*
 * Runs findEntry on a table of build type, pressed button and outsider flag, fixing which rule
 * wins when several could apply: for instance, an outsider gets 'default' even in an 'ext-data'
 * build.
 */
import { findEntry } from './legacySignIn';

it.each([
  ['default', undefined, false, 'default'],
  ['ext-data', undefined, true, 'default'],
  ['ext-data', 'ext-data', false, 'ext-data'],
  ['ext-data', 'cross-kn', false, 'cross-kn'],
  ['saml', 'wbt-soap', false, 'wbt-ldap'],
  ['wbt-ldap', 'cross-kn', false, 'wbt-ldap'],
  // Its form has no password to give.
  ['wbt-ldap', 'ext-data', false, 'ext-data'],
  ['zorq', undefined, false, 'zorq'],
])(
  'a build of %s with the button %s (outsider: %s) signs in by %s',
  (type, chosenType, isOutsider, entry) => {
    expect(findEntry({ type, chosenType, isOutsider })).toBe(entry);
  },
);
