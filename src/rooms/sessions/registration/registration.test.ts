/*
 * Checks the registration rules and the calendar file as plain functions, without a store or a
 * screen. Each case builds its session from a small base and changes only the fields it is about.
 * The registration cases count their dates from now, so they do not depend on the day they run;
 * the calendar case uses fixed dates, because it compares the written text.
 */
import type { LessonSession } from '@/core/model/records/tracks';
import { writeCalendarFile } from './calendar/calendarFile';
import * as participation from './participation';

const inHours = (hours: number): string => new Date(Date.now() + hours * 3_600_000).toISOString();
/**
 * The base starts tomorrow and has no quota, conditions or registrations. The given fields are
 * spread last, so they win over it.
 */
const makeSession = (fields: Partial<LessonSession> = {}): LessonSession => ({
  _id: 'session',
  _lessonId: 'lesson',
  startDate: inHours(24),
  endDate: inHours(26),
  ...fields,
});
const user = { _id: 'alex' };
/**
 * The ids are '0', '1' and so on, so 'alex' is not among them.
 */
const registrations = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ _userId: `${index}` }));
const max20 = { type: 'max', max: 20 } as const;

// Of 20 places, 10 registrations leave 10, which is more than the limit of 9 and thus 'open'; 11
// leave 9, a 'warning'. The first case has begun as well, which proves that the opening date is
// looked at before the start.
it.each([
  [
    'not open yet, though begun',
    { registrationsPeriod: { startDate: inHours(1) }, startDate: inHours(-1) },
    'wait',
  ],
  ['begun', { startDate: inHours(-1) }, 'closed'],
  ['over', { registrationsPeriod: { endDate: inHours(0) } }, 'closed'],
  ['ten places left', { quota: max20, registrations: registrations(10) }, 'open'],
  ['nine places left', { quota: max20, registrations: registrations(11) }, 'warning'],
  ['more people than places', { quota: max20, registrations: registrations(21) }, 'full'],
  ['no limit', { quota: { type: 'min', max: 1 }, registrations: registrations(5) }, 'open'],
] as const)('tells where registration stands: %s', (_what, fields, expected) => {
  expect(participation.getParticipationsStatus(makeSession(fields))).toBe(expected);
});

it.each([
  ['no approval is needed', false, 'request', true],
  ['it was approved', true, 'confirmed', true],
  ['it waits for an approval', true, 'request', false],
  ['it was rejected', true, 'rejected', false],
] as const)('opens a session to who is registered: %s', (_what, conditionActivated, status, expected) => {
  // Alex is registered with the status of the case, Iris presents and Zoe is neither, so the last
  // two must get the same answer in all four cases.
  const session = makeSession({
    presenters: ['iris'],
    registrationConditions: [{ conditionType: 'manager-validation', conditionActivated }],
    registrations: [{ _userId: 'alex', validations: { status } }],
  });
  expect(participation.hasPlace(session, user)).toBe(expected);
  expect(participation.hasPlace(session, { _id: 'iris' })).toBe(true);
  expect(participation.hasPlace(session, { _id: 'zoe' })).toBe(false);
});

it('tells what became of a press', () => {
  const own = { registrations: [{ _userId: 'alex' }] };
  const onePerLesson = { registrationGroupType: 'one-per-lesson' } as const;
  // The session is as it was before the press, the status as it is after it. An empty session with
  // 'confirmed' therefore means a registration that went through.
  const describe = (fields: Partial<LessonSession>, more = {}) =>
    participation.getParticipationModalType({
      session: makeSession(fields),
      user,
      userRegistrationStatus: 'confirmed',
      isSubscribeError: false,
      restrictedSession: undefined,
      ...more,
    });
  expect(describe({})).toBe('registrationValidated');
  expect(describe({}, { userRegistrationStatus: 'request' })).toBe('registrationRequested');
  expect(describe({}, { isSubscribeError: true })).toBe('conflictOrError');
  expect(describe(own)).toBe('unregistrationConfirmationNeeded');
  expect(describe(onePerLesson, { restrictedSession: makeSession({ _id: 'other' }) })).toBe(
    'participationRestricted',
  );
  // The restricted session has the same id as the pressed one, so it is no second session and must
  // not block.
  expect(describe({ ...own, ...onePerLesson }, { restrictedSession: makeSession() })).toBe(
    'unregistrationConfirmationNeeded',
  );
});

it('writes a calendar file that survives any title', () => {
  // Each é takes two bytes, so the 60 of them alone fill 120 and force a fold, while the
  // semicolon, the comma and the line break have to be escaped.
  const title = `Été; "${'é'.repeat(60)}", 1\n2`;
  const file = writeCalendarFile({
    title,
    startDate: new Date('2026-12-25T09:00:00Z'),
    endDate: new Date('2026-12-25T10:00:00Z'),
  });
  const lines = file.split('\r\n');
  expect(lines.filter((line) => Buffer.byteLength(line) > 75)).toEqual([]);
  // Taking out each break that is followed by a blank undoes the folding.
  expect(file.replaceAll('\r\n ', '')).toContain(`SUMMARY:Été\\; "${'é'.repeat(60)}"\\, 1\\n2\r\n`);
  expect(lines).toContain('DTSTART:20261225T090000Z');
});
