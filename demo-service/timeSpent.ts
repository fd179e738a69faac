/*
 * Adds up the learning time from the kept activities of one person. An activity's start decides
 * its group, and the groups of the period are laid out with 0 first, so that times without
 * learning show up too. Days, weeks and months all follow UTC.
 */
import type { Data } from './data';

const DAY = 86_400_000;

type Grouping = 'days' | 'weeks' | 'months';

const FORMATS: Readonly<Record<Grouping, string>> = {
  days: 'YYYY-MM-DD',
  weeks: 'YYYY-MM-DD',
  months: 'YYYY-MM',
};

const getDay = (time: number): string => new Date(time).toISOString().slice(0, 10);

/** The day that stands for the group of a moment: of a week its Monday, of a month the month alone. */
const getGroup = (time: number, groupBy: Grouping): string => {
  if (groupBy === 'months') return getDay(time).slice(0, 7);
  // Sunday is 0 in JavaScript. Adding 6 and taking the rest by 7 makes Monday 0 and Sunday 6;
  // Wednesday, 3, becomes 2, so two days are taken off.
  const daysSinceMonday = groupBy === 'weeks' ? (new Date(time).getUTCDay() + 6) % 7 : 0;
  return getDay(time - daysSinceMonday * DAY);
};

const readDate = (text: string | undefined, otherwise: number): number => {
  const time = Date.parse(text ?? '');
  return Number.isNaN(time) ? otherwise : time;
};

export interface Period {
  readonly startDate?: string;
  readonly endDate?: string;
  readonly groupBy?: string;
}

interface Activity {
  readonly start: number;
  readonly duration: number;
}

export const getActivities = (data: Data, personId: string): readonly Activity[] =>
  data
    .getKept('activity')
    .filter(({ _userId }) => _userId === personId)
    .map(({ startDate, duration }) => ({
      start: readDate(String(startDate), 0),
      duration: Number(duration) || 0,
    }));

export const countActiveDays = (data: Data, personId: string): number =>
  new Set(getActivities(data, personId).map(({ start }) => getDay(start))).size;

/** How long somebody has learned: one figure a day, a week or a month of the period. */
export const getTimeSpent = (data: Data, personId: string, period: Period) => {
  const groupBy: Grouping =
    period.groupBy === 'weeks' || period.groupBy === 'months' ? period.groupBy : 'days';
  const end = readDate(period.endDate, Date.now());
  // A start after the end is moved to the end, so the loop below runs at least once.
  const start = Math.min(readDate(period.startDate, end - 7 * DAY), end);
  const durations = new Map<string, number>();
  for (let time = start; time <= end; time += DAY) durations.set(getGroup(time, groupBy), 0);
  for (const activity of getActivities(data, personId)) {
    const group = getGroup(activity.start, groupBy);
    if (activity.start < start || activity.start > end) continue;
    // The group may be absent: from Monday 18:00 to Wednesday 06:00 the steps touch Monday and
    // Tuesday, while an activity on Wednesday at 05:00 opens a group of its own.
    durations.set(group, (durations.get(group) ?? 0) + activity.duration);
  }
  const items = [...durations].map(([date, duration]) => ({ date, duration }));
  const totalDuration = items.reduce((sum, { duration }) => sum + duration, 0);
  // Both ends count, so the usual seven days back make 8 days to divide by, whatever the grouping
  // is.
  const days = Math.floor((end - start) / DAY) + 1;
  return {
    averageDuration: Math.round(totalDuration / days),
    totalDuration,
    groupBy,
    dateFormat: FORMATS[groupBy],
    items,
  };
};
