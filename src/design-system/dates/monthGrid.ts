import dayjs from '@/i18n/dates';

/** A local day as "YYYY-MM-DD". */
export type DateId = string;

const ID_FORMAT = 'YYYY-MM-DD';

export const toDateId = (date: Date): DateId => dayjs(date).format(ID_FORMAT);

/** The start of the day where the user is: read as universal time it would be the day before in the Americas. */
export const fromDateId = (id: DateId): Date => dayjs(id, ID_FORMAT).toDate();

export interface DateRange {
  readonly startId: DateId;
  readonly endId: DateId;
}

interface MonthGridSettings {
  /** Any day of the month. */
  readonly calendarMonthId: DateId;
  readonly calendarActiveDateRanges: readonly DateRange[];
  readonly calendarFirstDayOfWeek: 'monday' | 'sunday';
  readonly calendarFormatLocale: string;
  readonly getCalendarWeekDayFormat: (date: Date, locale: string) => string;
}

export interface GridDay {
  readonly id: DateId;
  readonly date: Date;
  readonly displayLabel: string;
  readonly isDifferentMonth: boolean;
  readonly isToday: boolean;
  readonly state: 'active' | 'idle';
}

const DAYS_OF_WEEK = [0, 1, 2, 3, 4, 5, 6] as const;

export const capitalizeFirstLetter = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Names come from the platform: it knows every language, whatever the app has loaded. */
export const getMonthName = (date: Date, locale: string): string =>
  new Intl.DateTimeFormat(locale, { month: 'long' }).format(date);

export const getShortWeekDay = (date: Date, locale: string): string =>
  new Intl.DateTimeFormat(locale, { weekday: 'short' }).format(date);

/** The days of a month in whole weeks, with the names that stand over them. */
export const getMonthGrid = ({
  calendarMonthId,
  calendarActiveDateRanges,
  calendarFirstDayOfWeek,
  calendarFormatLocale,
  getCalendarWeekDayFormat,
}: MonthGridSettings) => {
  const month = dayjs(fromDateId(calendarMonthId)).startOf('month');
  const weekStart = calendarFirstDayOfWeek === 'monday' ? 1 : 0;
  const start = month.subtract((month.day() - weekStart + 7) % 7, 'day');
  const weeksNumber = Math.ceil((month.diff(start, 'day') + month.daysInMonth()) / 7);
  const today = toDateId(new Date());

  const getDay = (index: number): GridDay => {
    const day = start.add(index, 'day');
    const id = day.format(ID_FORMAT);
    return {
      id,
      date: day.toDate(),
      displayLabel: `${day.date()}`,
      isDifferentMonth: !day.isSame(month, 'month'),
      isToday: id === today,
      state: calendarActiveDateRanges.some(({ startId, endId }) => startId <= id && id <= endId)
        ? 'active'
        : 'idle',
    };
  };

  return {
    monthName: getMonthName(month.toDate(), calendarFormatLocale),
    year: month.year(),
    weekDaysList: DAYS_OF_WEEK.map((index) =>
      getCalendarWeekDayFormat(start.add(index, 'day').toDate(), calendarFormatLocale),
    ),
    weeksList: Array.from({ length: weeksNumber }, (_, week) =>
      DAYS_OF_WEEK.map((index) => getDay(week * 7 + index)),
    ),
  };
};
