import type { DateId, DateRange } from './monthGrid';

export type CalendarView = 'day' | 'month' | 'year';

export interface CalendarProps {
  readonly viewType: CalendarView;
  readonly mode: 'single' | 'range';
  /** What is shown: its month, its year or its page of years. */
  readonly currentDate: Date;
  readonly minDate?: Date;
  readonly maxDate?: Date;
  readonly startDate?: Date;
  readonly endDate?: Date;
  readonly calendarActiveDateRanges: readonly DateRange[];
  readonly calendarFormatLocale: string;
  readonly accessibilityLabel: string;
  readonly onCalendarDayPress: (id: DateId) => void;
  /** The month's index, 0 for January. */
  readonly onCalendarMonthPress: (month: number) => void;
  readonly onCalendarYearPress: (year: number) => void;
  readonly onCurrentDateChange: (date: Date) => void;
  readonly onHeaderLabelPress: () => void;
}
