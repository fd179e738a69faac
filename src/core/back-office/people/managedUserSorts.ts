import type { ManagedUser } from '@/core/model/records/people';
import { getUserName } from '@/core/model/user/profileFields';
import dayjs from '@/i18n/dates';

// Orders of a team that no page of the app offers.

type Users = readonly ManagedUser[];

export const sortByInactivity = (users: Users): Users =>
  [...users].sort((one, other) => (one.nbCompletedLessons ?? 0) - (other.nbCompletedLessons ?? 0));

const DAY = 24 * 60 * 60_000;
const FIRST_OF_YEAR = { month: 0, date: 1 } as const;

const getDayOfYear = (date: string): number => {
  const day = dayjs(date).startOf('day');
  const first = day.month(FIRST_OF_YEAR.month).date(FIRST_OF_YEAR.date);
  return Math.round((day.valueOf() - first.valueOf()) / DAY) + 1;
};

const getEnd = ({ dataForMember }: ManagedUser) => dataForMember?.deactivationDate;

/** 2: within two days, or over; 1: within a week; 0: later or never. */
const getUrgency = (user: ManagedUser, today: number): 0 | 1 | 2 => {
  const deactivationDate = getEnd(user);
  if (!deactivationDate) return 0;
  const days = getDayOfYear(deactivationDate) - today;
  if (days <= 2) return 2;
  return days <= 7 ? 1 : 0;
};

/** Whose account ends first, then everybody else by name. `today` is the day of the year. */
export const sortByDeactivation = (users: Users, today: number): Users =>
  [...users].sort((one, other) => {
    const urgency = getUrgency(one, today);
    const difference = getUrgency(other, today) - urgency;
    if (difference) return difference;
    return urgency
      ? new Date(getEnd(one) ?? 0).getTime() - new Date(getEnd(other) ?? 0).getTime()
      : (getUserName(one) ?? '').localeCompare(getUserName(other) ?? '');
  });

/** How the time that a team has spent is summed up over a period. */
export const getManagedUserTimeSpentGroupBy = (
  start: string | Date,
  end: string | Date,
): 'days' | 'weeks' | 'months' => {
  const days = dayjs(end).diff(dayjs(start), 'day') + 1;
  if (days > 70) return 'months';
  return days > 10 ? 'weeks' : 'days';
};
