import { getCalendarFormats } from '@/i18n/calendarWords';
import dayjs from '@/i18n/dates';
import { translate, translateTable } from '@/i18n/translator';

/** Of the units that come with a number, whose form depends on it. */
const countedLabels = Object.fromEntries(
  ['ss', 'mm', 'hh', 'dd', 'MM', 'yy'].map((unit) => [
    unit,
    (count: number) => translate(`global-user:relativeTime.${unit}`, { count }).replace('%d', String(count)),
  ]),
);

/** "3 mins ago" is worded by the app's texts, not by the date library. */
export const speakDates = (code: string): void => {
  dayjs.locale(code);
  const labels = translateTable('global-user:relativeTime');
  if (labels) dayjs.updateLocale(code, { relativeTime: { ...labels, ...countedLabels } });
  dayjs.updateLocale(code, { calendar: getCalendarFormats(code) });
};
