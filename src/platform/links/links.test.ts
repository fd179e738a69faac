/*
 * Holds the native and the web version of the links module to the same rules: addresses in the
 * first table must be refused by both, those in the second must be passed on unchanged. Spies
 * replace `window.open` and `Linking.openURL`, so the tests see what would be handed on while
 * nothing really opens.
 */
import { Linking } from 'react-native';
import * as nativeLinks from './links.native';
import * as webLinks from './links.web';

const open = jest.spyOn(window, 'open').mockReturnValue(null);
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
// Forgets the recorded calls but keeps the mocked results, so `not.toHaveBeenCalled` speaks of the
// current address alone.
beforeEach(() => jest.clearAllMocks());

it.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  'data:text/html,<script>1</script>',
  'file:///data/data/app/databases/store',
  'intent://scan/#Intent;scheme=zxing;end',
])('%j is handed to nobody', async (address) => {
  await expect(nativeLinks.openLink(address)).rejects.toThrow();
  await expect(webLinks.openLink(address)).rejects.toThrow();
  expect(await nativeLinks.canOpenLink(address)).toBe(false);
  expect(await webLinks.canOpenLink(address)).toBe(false);
  expect(open).not.toHaveBeenCalled();
  expect(openURL).not.toHaveBeenCalled();
});

it.each(['https://example.org/a?b=c#d', 'mailto:help@example.org', 'tel:+33123', 'market://details?id=app'])(
  '%s is opened as it is',
  async (address) => {
    await nativeLinks.openLink(address);
    await webLinks.openLink(address);
    expect(openURL).toHaveBeenCalledWith(address);
    expect(open).toHaveBeenCalledWith(address, '_blank', 'noopener,noreferrer');
  },
);
