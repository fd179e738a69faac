/*
 * Stops the clock at noon on 23 December 2026 and checks which days are named and which are
 * written as dates.
 */
import { getCalendarFormats } from './calendarWords';
import dayjs from './dates';
import { writeNearDate } from './nearDates';

const mockLanguages = ['en-GB'];
jest.mock('@/platform/languages/languages', () => ({ getDeviceLanguages: () => mockLanguages }));

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 23, 12) }));
afterEach(() => jest.useRealTimers());

// 16 December at 9:00 lies 6.625 days before today's midnight, past the limit of -6, so it becomes
// a date.
it.each([
  ['today', new Date(2026, 11, 23, 9, 5), 'Today 09:05'],
  ['yesterday', new Date(2026, 11, 22, 20, 12), 'Yesterday 20:12'],
  ['a week ago', new Date(2026, 11, 16, 9), '16 Dec'],
  ['another year', new Date(2025, 11, 31, 9), '31 Dec 2025'],
])('writes %s as people there do', (_case, date, text) => {
  dayjs.updateLocale('en', { calendar: getCalendarFormats('en') });
  expect(writeNearDate(date)).toBe(text);
});
