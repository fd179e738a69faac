import 'dayjs/locale/el';
import 'dayjs/locale/es';
import 'dayjs/locale/ja';
import 'dayjs/locale/de';
import dayjs from './dates';

const languages = jest.spyOn(navigator, 'languages', 'get');

it.each([
  ['en', ['en-GB'], 'D MMM, LT', '3 Dec, 18:05'],
  ['en', ['en-US'], 'LLL', 'December 3, 2026 6:05 PM'],
  ['es', ['es-MX'], 'LT', '6:05 p.m.'],
  ['de', ['en-GB'], 'D MMM', '3. Dez.'],
  ['ja', ['ja'], 'D MMM, LT', '12月3日 18:05'],
  ['el', ['el'], 'LL', '3 Δεκεμβρίου 2026'],
  ['en', ['en-GB'], '[LT] YYYY', 'LT 2026'],
])('in %s on a device of %j, %s is written %s', (code, device, pattern, text) => {
  languages.mockReturnValue(device);
  expect(dayjs('2026-12-03T18:05:00').locale(code).format(pattern)).toBe(text);
});
