/*
 * Checks the borders at which the grouping of the bars and the end of the scale change.
 */
import { getScaleEnd } from './timeScale';
import { getGroupByQueryParams } from './timeSpentRequests';

// The first pair is 8 whole days apart, counted as 9; the others count as 11 and 71, each just
// over a limit.
it.each([
  ['2026-03-01T09:00:00Z', '2026-03-10T08:00:00Z', 'days'],
  ['2026-03-01T09:00:00Z', '2026-03-11T09:00:00Z', 'weeks'],
  ['2026-03-01T09:00:00Z', '2026-05-10T09:00:00Z', 'months'],
])('groups the time from %s to %s by %s', (startDate, endDate, groupBy) => {
  expect(getGroupByQueryParams({ startDate, endDate })).toBe(groupBy);
});

const MINUTE = 60_000;

it.each([
  [MINUTE - 1, 1],
  [MINUTE, 4],
  [10 * MINUTE, 12],
  [10 * MINUTE + 1, 60],
  [60 * MINUTE, 240],
  [240 * MINUTE + 1, 480],
])('a longest time of %s ms is drawn on a scale of %s minutes', (longest, minutes) => {
  expect(getScaleEnd(longest)).toBe(minutes * MINUTE);
});
