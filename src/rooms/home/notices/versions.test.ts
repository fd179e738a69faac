/*
 * Places are compared as numbers: 12.39.3 isn't older than 12.9.0, though it would be when
 * compared as text.
 */
import { isOlderVersion } from './versions';

it.each([
  ['12.39.3', '12.40.0', true],
  ['12.39.3', '12.39.3', false],
  ['12.39.3', '12.9.0', false],
  ['12.39', '12.39.1', true],
  ['2.0.0-beta.1', '2.0.0', true],
  ['2.0.0', '2.0.0-beta.1', false],
  ['12.39.3', 'soon', false],
  [undefined, '1.0.0', false],
])('is %s older than %s? %s', (version, other, isOlder) => {
  expect(isOlderVersion(version, other)).toBe(isOlder);
});
