/*
 * Chooses the component for `viewType` from a fixed table and passes it the props unchanged,
 * `viewType` among them.
 */
import { CalendarDay } from './CalendarDay';
import { CalendarMonth, CalendarYear } from './CalendarMonthAndYear';
import type { CalendarProps } from './calendarTypes';

const VIEWS = { day: CalendarDay, month: CalendarMonth, year: CalendarYear } as const;

/** Days, months or years to choose from. */
export const Calendar = (props: CalendarProps) => {
  const View = VIEWS[props.viewType];
  return <View {...props} />;
};
