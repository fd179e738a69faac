/*
 * Checks which sessions the filters let through and how the table builders describe sessions and
 * participants. The code under test reads the current time itself, so the clock is frozen for the
 * whole file and the expected results hold on any day.
 */
import dayjs from '@/i18n/dates';
import { filterRegistrations, type SessionPeriod } from './registrationFilters';
import { getSessionsTableData, getSessionsUsersTableData } from './sessionTables';

// Months count from 0, so this is 31 January 2026, 15:00 local time.
beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 0, 31, 15) }));
afterAll(() => jest.useRealTimers());

/**
 * A list with one session, so a filter returns either one entry or none.
 */
const at = (startDate: Date | undefined) => [
  { _id: 's', _lessonId: 'l', startDate: startDate?.toISOString(), registrations: [{ _userId: 'ana' }] },
];

// Both dates are cut to the start of their day, so 1 February 23:30 is one day away. 13 February
// is 13 days off, which is one whole week; 14 February makes two. 30 March falls just short of two
// months, 31 March reaches them, and 31 July is exactly half a year.
it.each<[SessionPeriod, Date, boolean]>([
  ['today', new Date(2026, 0, 31, 8), true],
  ['tomorrow', new Date(2026, 1, 1, 23, 30), true],
  ['tomorrow', new Date(2026, 0, 31, 16), false],
  ['week', new Date(2026, 1, 13, 20), true],
  ['week', new Date(2026, 1, 14, 1), false],
  ['week', new Date(2025, 11, 30), true],
  ['month', new Date(2026, 2, 30), true],
  ['month', new Date(2026, 2, 31), false],
  ['semester', new Date(2026, 6, 31), true],
  ['semester', new Date(2026, 7, 2), false],
])('"%s" and a session on %s: %s', (period, date, isShown) => {
  expect(filterRegistrations(at(date), { period })).toHaveLength(isShown ? 1 : 0);
});

it('keeps the registrations of one learner, and sessions without a date only without a period', () => {
  const [session] = at(undefined);
  const both = { _id: 't', _lessonId: 'l', registrations: [{ _userId: 'ana' }, { _userId: 'leo' }] };
  const sessions = [{ ...both, startDate: dayjs().toISOString() }, ...(session ? [session] : [])];
  expect(filterRegistrations(sessions, { userId: 'leo' })).toEqual([
    { ...sessions[0], registrations: [{ _userId: 'leo' }] },
  ]);
  // The session without a date sorts as an empty string, hence before the dated one, although it
  // was passed last.
  expect(filterRegistrations(sessions, {}).map(({ _id }) => _id)).toEqual(['s', 't']);
  expect(filterRegistrations(sessions, { period: 'month' }).map(({ _id }) => _id)).toEqual(['t']);
});

it('describes sessions and their participants for tables', () => {
  // The end lies before the frozen clock in any time zone. The row is therefore finished, while
  // its actions keep the session's own status.
  const session = { _id: 's', _lessonId: 'l', status: 'online' as const, endDate: '2026-01-30T10:00:00Z' };
  const lesson = { _id: 'l', title: 'First aid' };
  expect(getSessionsTableData([undefined, session], new Map([['l', lesson]])).get('l')).toMatchObject([
    { key: 's', name: { title: 'First aid' }, status: 'finished', actions: { status: 'online' } },
  ]);
  // The two statuses differ on purpose: a confirming manager reveals the registration's own
  // 'request', a rejecting one leaves the row waiting.
  const registration = (_userId: string, status: 'confirmed' | 'rejected') => ({
    _userId,
    validations: { status: 'request' as const, managers: [{ status }] },
  });
  const rows = getSessionsUsersTableData({
    registrations: [registration('ana', 'confirmed'), undefined, registration('leo', 'rejected')],
    isSignedSession: false,
    hasHRValidation: false,
    hasManagerValidation: true,
    onAttendancePress: () => {},
    attendances: new Map([['leo', 'absent']]),
  });
  expect(rows.map(({ key, status, attendance }) => [key, status, attendance.attendance])).toEqual([
    ['ana', 'request', undefined],
    ['leo', 'waiting-managers-validations', 'absent'],
  ]);
});
