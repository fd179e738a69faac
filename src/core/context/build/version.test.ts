/*
 * Fails as soon as the version constant and the package manifest differ.
 */
import packageFile from '../../../../package.json';
import { version } from './version';

it('is the version of the package', () => {
  expect(version).toBe(packageFile.version);
});
