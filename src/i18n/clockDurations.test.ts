/*
 * Pins how durations are written, including a missing one, a whole day that starts again at zero,
 * and NaN.
 */
import { formatDuration, formatDurationToTime } from './clockDurations';

it.each([
  [undefined, '00'],
  [5000, '05'],
  [59_999, '59'],
  [245_000, '04:05'],
  [3_725_000, '01:02:05'],
  [24 * 3_600_000, '00'],
  [Number.NaN, '00:00:00'],
])('%s ms is %s', (duration, text) => {
  expect(formatDuration(duration)).toBe(text);
});

it('may keep its minutes', () => {
  expect(formatDurationToTime(5000)).toBe('00:05');
});
