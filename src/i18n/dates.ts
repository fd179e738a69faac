import dayjs from 'dayjs';
import calendar from 'dayjs/plugin/calendar';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import duration from 'dayjs/plugin/duration';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import updateLocale from 'dayjs/plugin/updateLocale';
import { regionalFormat } from './regionalFormat';

// The one place where the date library is made ready: import it from here.

/** Relative times count minutes below an hour, and hours below a day. */
const MOST_MINUTES = 59;
const MOST_HOURS = 23;

const thresholds = [
  { l: 's', r: 44, d: 'second' },
  { l: 'm', r: 89 },
  { l: 'mm', r: MOST_MINUTES, d: 'minute' },
  { l: 'h', r: 89 },
  { l: 'hh', r: MOST_HOURS, d: 'hour' },
  { l: 'd', r: 35 },
  { l: 'dd', r: 25, d: 'day' },
  { l: 'M', r: 45 },
  { l: 'MM', r: 10, d: 'month' },
  { l: 'y', r: 17 },
  { l: 'yy', d: 'year' },
];

dayjs.extend(localizedFormat);
dayjs.extend(relativeTime, { thresholds });
dayjs.extend(duration);
dayjs.extend(calendar);
dayjs.extend(customParseFormat);
dayjs.extend(updateLocale);
// The last one sees a pattern first.
dayjs.extend(regionalFormat);

export type { Dayjs } from 'dayjs';
export default dayjs;
