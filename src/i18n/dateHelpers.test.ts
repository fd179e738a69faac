/*
 * Fixes the borders of periods and the short form of a date.
 */
import { formatDateWithLang, getStartAndEndDateForPeriod } from './dateHelpers';

afterEach(() => jest.useRealTimers());

it.each([
  [undefined, '2026-03-03T00:00:00.000Z'],
  ['last7Days', '2026-05-25T00:00:00.000Z'],
  ['customPeriod', undefined],
])('knows when the period %s begins and ends', (period, start) => {
  // Half past midnight in summer, two hours east of the world clock.
  jest.useFakeTimers({ now: new Date('2026-06-02T00:30:00+02:00') });
  // The faked moment is still 22:30 on 1 June in UTC, so "today" ends on that day and seven days
  // back is 25 May. A custom period has null for both.
  const { startDate, endDate } = getStartAndEndDateForPeriod(period);
  expect(startDate?.toISOString()).toBe(start);
  expect(endDate?.toISOString()).toBe(start && '2026-06-01T23:59:59.999Z');
});

it('writes a date as a language does', () => {
  expect(formatDateWithLang('2026-06-02T15:04:00')).toEqual({ date: '06/02/2026', time: '3:04 PM' });
});
