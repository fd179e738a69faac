/*
 * Reads, compares, shifts and writes dates in the many shapes that callers hold. Most functions
 * turn their input into a dayjs object first; it comes from the local module, where the plugins
 * for durations and localized formats are already added. Most work in local time, but the borders
 * of a period are whole UTC days.
 */
import dayjs, { type Dayjs } from '@/i18n/dates';
import { FALLBACK_LANG, getBrowserLanguageTag } from './locales';
import { PeriodOptions } from './periods';

/** The service sends ISO texts, and milliseconds in some fields. */
export type DateInput = Date | Dayjs | string | number | null | undefined;

const DAY = 24 * 60 * 60 * 1000;

/**
 * dayjs reads undefined as now, so a missing date is turned into NaN, for which every comparison
 * is false.
 */
const toTime = (date: DateInput): number => dayjs(date ?? Number.NaN).valueOf();

export const isValidDate = (value: unknown): boolean =>
  (value instanceof Date || typeof value === 'string') && !Number.isNaN(new Date(value).getTime());

/** A date as it reads, or the milliseconds that it begins with. */
export const stringToDate = (value: DateInput): Date | undefined => {
  if (!value) return undefined;
  const date = dayjs(value).toDate();
  if (!Number.isNaN(date.getTime())) return date;
  // Reached only by what dayjs cannot read. parseInt takes the leading digits and ignores the
  // rest; without any, the result is undefined.
  const milliseconds = Number.parseInt(String(value), 10);
  return Number.isNaN(milliseconds) ? undefined : new Date(milliseconds);
};

export const isPastDate = (date: DateInput): boolean => Boolean(date) && toTime(date) <= Date.now();

/**
 * Adds a day and asks whether that moment has passed. The check for a missing date must come
 * first, or dayjs would take it for now.
 */
export const isDayOld = (date: DateInput): boolean => Boolean(date) && isPastDate(dayjs(date).add(1, 'day'));

/** The later of two dates as they were written; of two equal ones the second. */
export const getLastFromTwoStringDates = <Value extends DateInput>(first: Value, second: Value): Value => {
  if (!first) return second;
  return second && toTime(second) >= toTime(first) ? second : first;
};

export const checkIsSameDay = (first: DateInput, second: DateInput): boolean =>
  Boolean(first && second) && dayjs(first).isSame(dayjs(second), 'day');

/** Missing dates come last whatever the direction (1 earlier first, -1 later first). */
export const compareCalendarDates = ({
  date1,
  date2,
  sortDirectionNumber = 1,
}: {
  readonly date1: DateInput;
  readonly date2: DateInput;
  readonly sortDirectionNumber?: number;
}): number => {
  if (!date1) return 1;
  if (!date2) return -1;
  const difference = toTime(date1) - toTime(date2);
  if (difference === 0) return 0;
  // With -1 and a later date1, the difference is positive and the result -1, so date1 goes first.
  return difference < 0 ? -sortDirectionNumber : sortDirectionNumber;
};

export { compareCalendarDates as compareMomentDates };

export const getCalendarDate = (value: DateInput): Dayjs | null => (value ? dayjs(value) : null);

export const isDate = (value: unknown): boolean => value instanceof Date || dayjs.isDayjs(value);

export const getDateTimestamp = (value: unknown): number | undefined =>
  isDate(value) ? (value as Date | Dayjs).valueOf() : undefined;

const PERIOD_DAYS: Readonly<Record<string, number | undefined>> = {
  [PeriodOptions.LAST7DAYS]: 7,
  [PeriodOptions.LAST30DAYS]: 30,
  [PeriodOptions.LAST90DAYS]: 90,
  [PeriodOptions.LAST360DAYS]: 360,
};

export const getPeriodStartDateFromOption = <End extends DateInput>({
  endDate,
  periodOption,
}: {
  readonly endDate: End;
  readonly periodOption: string;
}): End | Date => {
  // An option without a number of days hands the end date back as it came, not as a new Date.
  const days = PERIOD_DAYS[periodOption];
  return days ? dayjs(endDate).subtract(days, 'day').toDate() : endDate;
};

/** Whole days of the world clock, up to the end of today. A period of one's own has no dates yet. */
export const getStartAndEndDateForPeriod = (
  period: string | null = PeriodOptions.LAST90DAYS,
): { readonly startDate: Dayjs | null; readonly endDate: Dayjs | null } => {
  if (!period || period === PeriodOptions.CUSTOM_PERIOD) return { startDate: null, endDate: null };
  const now = Date.now();
  // The epoch began at midnight UTC, so the remainder is the time since the last one. For
  // "last7Days" on 1 June the start is 25 May at midnight: seven days and today. An unknown period
  // counts as 90 days.
  const today = now - (now % DAY);
  return {
    startDate: dayjs(today - (PERIOD_DAYS[period] ?? 90) * DAY),
    endDate: dayjs(today + DAY - 1),
  };
};

/**
 * These are patterns for date-fns, whose letters differ from those of dayjs; they do not fit
 * `format` here.
 */
export const getDateFnsFormatForLang = (lang?: string): string =>
  lang === 'en' ? 'MM/dd/yyyy' : 'dd/MM/yyyy';

/** Date and time in the short form of a language. */
export const formatDateWithLang = (
  date: DateInput,
  lang: string = FALLBACK_LANG,
): { readonly date: string; readonly time: string } => {
  // The locale applies to this object alone; the global one stays.
  const local = dayjs(date).locale(lang);
  return { date: local.format('L'), time: local.format('LT') };
};

export const getFormattedDateForCurrentLocale = ({
  date,
  format,
  locale,
}: {
  readonly date: DateInput;
  readonly format: string;
  readonly locale?: string;
}): string =>
  dayjs(date)
    .locale(locale || getBrowserLanguageTag() || FALLBACK_LANG)
    .format(format);

/**
 * "roundUp" goes to the next full hour, so 14:10 and 14:00 both give 15:00. Any other mode cuts
 * back: 14:50 gives 14:00.
 */
export const roundToNearestHour = (date: DateInput, mode = 'roundUp'): Dayjs =>
  (mode === 'roundUp' ? dayjs(date).add(1, 'hour') : dayjs(date)).startOf('hour');

interface CalendarSpan {
  readonly years: number;
  readonly months: number;
  readonly days: number;
}

/**
 * The duration plugin takes a year as 365 days: one year and 5 days give 370.
 */
export const convertYearsMonthsDaysToDays = (span: Partial<CalendarSpan>): number =>
  dayjs.duration({ ...span }).asMilliseconds() / DAY;

/** Counts in years of 365 days and months of 30. */
export const convertDateDaysToYearsMonthsDays = (totalDays = 0): CalendarSpan => {
  // 400 days leave 35 after one year, so 1 month and 5 days. A rest of 360 to 364 gives 12 months,
  // not another year.
  const rest = totalDays % 365;
  return { years: Math.floor(totalDays / 365), months: Math.floor(rest / 30), days: Math.floor(rest % 30) };
};
