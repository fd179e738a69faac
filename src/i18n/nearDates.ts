import dayjs from './dates';
import { getRegionalTag } from './region';
import { getLanguage } from './translator';

/** Says when something was, or will be: "Yesterday 20:12" within a week, then "23 Dec", with the year if it is another one. */
export const writeNearDate = (value: string | number | Date): string => {
  const date = dayjs(value);
  const today = dayjs().startOf('day');
  const days = date.diff(today, 'day', true);
  if (days >= -6 && days < 7) return date.calendar();
  return new Intl.DateTimeFormat(getRegionalTag(getLanguage()), {
    day: 'numeric',
    month: 'short',
    ...(date.year() !== today.year() && { year: 'numeric' }),
  }).format(date.toDate());
};
