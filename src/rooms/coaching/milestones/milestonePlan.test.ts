/*
 * Checks how a milestone draft gets its times, when it is complete, and how it turns into a plan
 * and back. A fixed moment and an empty draft serve all cases, so no result depends on the real
 * clock.
 */
import {
  canBeMet,
  changeDay,
  changeStart,
  isComplete,
  type MilestoneDraft,
  toDraft,
  toPlan,
} from './milestonePlan';

/**
 * Months count from 0, so 2 is March. This is 14:20 local time on the day called TODAY.
 */
const NOW = new Date(2026, 2, 10, 14, 20);
const TODAY = '2026-03-10';
const LATER = '2026-03-12';
const empty = toDraft(undefined);
const times = ({ day, from, to }: MilestoneDraft) => [day, from, to];

it('brings times along with a day, and keeps those that were planned', () => {
  expect(times(changeDay(empty, LATER, NOW))).toEqual([LATER, '12:00', '13:00']);
  expect(times(changeDay(empty, TODAY, NOW))).toEqual([TODAY, '14:20', '15:00']);
  const planned = { ...empty, day: LATER, from: '09:30', to: '11:00' };
  expect(times(changeDay(planned, '2026-03-20', NOW))).toEqual(['2026-03-20', '09:30', '11:00']);
  // The planned 09:30 has passed at 14:20, so the start moves to now and the end to the next full
  // hour. A start at 16:30 would still be ahead and stays, as the next case shows.
  expect(times(changeDay(planned, TODAY, NOW))).toEqual([TODAY, '14:20', '15:00']);
  expect(times(changeDay({ ...planned, from: '16:30' }, TODAY, NOW))).toEqual([TODAY, '16:30', '17:00']);
  expect(times(changeStart(empty, '16:45', NOW))).toEqual([TODAY, '16:45', '17:00']);
  expect(times(changeStart(planned, '10:15', NOW))).toEqual([LATER, '10:15', '11:00']);
  expect(times(changeStart(planned, '14:30', NOW))).toEqual([LATER, '14:30', '15:00']);
});

it('is complete with both times in order, a place and a skill', () => {
  const draft = { ...empty, day: LATER, from: '09:00', to: '10:00', address: 'Room 2', skillIds: ['a'] };
  expect(isComplete(draft)).toBe(true);
  expect(isComplete({ ...draft, to: '08:00' })).toBe(false);
  expect(isComplete({ ...draft, skillIds: [] })).toBe(false);
});

it('comes back from the service as it was entered, also when it ends at midnight', () => {
  const draft = {
    ...empty,
    day: LATER,
    from: '23:15',
    to: '00:00',
    address: 'Gate',
    objective: 'Aim',
    skillIds: ['a'],
  };
  const { objectives, ...plan } = toPlan(draft, 'en');
  // Midnight as an end belongs to the following day: from 23:15 to 00:00 is 45 minutes, not a
  // negative span.
  expect(new Date(plan.endDate).getTime() - new Date(plan.startDate).getTime()).toBe(45 * 60_000);
  expect(toDraft({ _id: 'm', ...plan, objective: objectives.value })).toEqual(draft);
});

it('keeps the end of what runs over several days', () => {
  const startDate = new Date(2026, 2, 12, 9).toISOString();
  const endDate = new Date(2026, 2, 14, 17).toISOString();
  const draft = toDraft({ _id: 'm', startDate, endDate, address: 'Hall 3', skillIds: ['a'] });
  // An end at 08:00 lies before the start at 09:00, yet is in order here because it falls two days
  // later.
  expect(isComplete({ ...draft, to: '08:00' })).toBe(true);
  expect(toPlan({ ...draft, address: 'Hall 4' }, 'en')).toMatchObject({ startDate, endDate });
});

it('plans nothing that is over, but lets an earlier plan be corrected', () => {
  const morning = { ...empty, day: TODAY, from: '08:00', to: '09:00' };
  // What counts is the end: 09:00 is over at 14:20, while 15:00 is still to come.
  expect(canBeMet(morning, empty, NOW)).toBe(false);
  expect(canBeMet({ ...morning, to: '15:00' }, empty, NOW)).toBe(true);
  expect(canBeMet({ ...morning, address: 'Hall 4' }, morning, NOW)).toBe(true);
});
