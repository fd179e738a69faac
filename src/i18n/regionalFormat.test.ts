/*
 * Checks that a date follows both the chosen language and the device's region, with text in
 * brackets left alone.
 */
import 'dayjs/locale/el';
import 'dayjs/locale/es';
import 'dayjs/locale/ja';
import 'dayjs/locale/de';
import dayjs from './dates';

const languages = jest.spyOn(navigator, 'languages', 'get');

it.each([
  ['en', ['en-GB'], 'D MMM, LT', '3 Dec, 07:05'],
  ['en', ['en-US'], 'LLL', 'December 3, 2026 7:05 AM'],
  ['es', ['es-MX'], 'LT', '7:05 a.m.'],
  ['de', ['en-GB'], 'D MMM', '3. Dez.'],
  ['de', ['en-GB'], 'D MMM, LT', '3. Dez., 07:05'],
  ['ja', ['ja'], 'D MMM, LT', '12月3日 7:05'],
  ['el', ['el'], 'LL', '3 Δεκεμβρίου 2026'],
  ['en', ['en-GB'], '[LT] YYYY', 'LT 2026'],
])('in %s on a device of %j, %s is written %s', (code, device, pattern, text) => {
  // Formatters are kept by regional tag, so a changed device list takes effect in the next case.
  languages.mockReturnValue(device);
  expect(dayjs('2026-12-03T07:05:00').locale(code).format(pattern)).toBe(text);
});
