import { changeDay, changeStart, isComplete, type MilestoneDraft, toDraft, toPlan } from './milestonePlan';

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
  expect(times(changeDay(planned, TODAY, NOW))).toEqual([TODAY, '09:30', '10:00']);
  expect(times(changeStart(empty, '16:45', NOW))).toEqual([TODAY, '16:45', '17:00']);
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
  expect(new Date(plan.endDate).getTime() - new Date(plan.startDate).getTime()).toBe(45 * 60_000);
  expect(toDraft({ _id: 'm', ...plan, objective: objectives.value })).toEqual(draft);
});
