/*
 * A modal calendar for one birth date that moves between a year, a month and a day view. The view
 * and the date it stands on are local state. Only a pressed day leaves through onChange, and the
 * modal is closed right after it.
 */
import { useState } from 'react';
import { Calendar } from '@/design-system/dates/Calendar';
import type { CalendarView } from '@/design-system/dates/calendarTypes';
import { fromDateId, toDateId } from '@/design-system/dates/monthGrid';
import { AppModal } from '@/design-system/modals/AppModal';
import { getRegionalTag } from '@/i18n/region';
import { getLanguage } from '@/i18n/translator';
import { type BirthDateInputProps, getFirstShownDay } from './birthDate';

interface BirthDateCalendarProps
  extends Pick<BirthDateInputProps, 'value' | 'onChange' | 'accessibilityLabel'> {
  readonly onClose: () => void;
}

const EARLIEST = new Date(1900, 0, 1);

/** The year first, then the month, then the day. */
const VIEW_BEFORE: Readonly<Record<CalendarView, CalendarView>> = {
  day: 'month',
  month: 'year',
  year: 'day',
};

export default function BirthDateCalendar({
  value,
  onChange,
  accessibilityLabel,
  onClose,
}: BirthDateCalendarProps) {
  const [view, setView] = useState<CalendarView>(value ? 'day' : 'year');
  // The value is read for the first render only; later moves through the calendar change this date
  // and leave the value alone.
  const [shown, setShown] = useState(() => (value ? fromDateId(value) : getFirstShownDay()));
  const today = new Date();
  // With the 31st kept, new Date(2005, 1, 31) would roll over to 3 March and show the wrong month.
  const go = (next: CalendarView, year: number, month: number): void => {
    // The first day: not every month has the one that was shown.
    setShown(new Date(year, month, 1));
    setView(next);
  };

  return (
    <AppModal isVisible onClose={onClose} style={{ maxWidth: 340 }}>
      <Calendar
        mode="single"
        viewType={view}
        currentDate={shown}
        minDate={EARLIEST}
        maxDate={today}
        calendarActiveDateRanges={value ? [{ startId: value, endId: value }] : []}
        calendarFormatLocale={getRegionalTag(getLanguage())}
        accessibilityLabel={accessibilityLabel}
        onCalendarYearPress={(year) => go('month', year, shown.getMonth())}
        onCalendarMonthPress={(month) => go('day', shown.getFullYear(), month)}
        onCalendarDayPress={(day) => {
          // Date ids compare as text because year, month and day stand in that order with leading
          // zeros: '2026-05-21' is greater than '2026-05-20' and is ignored, with the modal left
          // open. Today itself passes.
          if (day > toDateId(today)) return;
          onChange(day);
          onClose();
        }}
        onCurrentDateChange={setShown}
        onHeaderLabelPress={() => setView(VIEW_BEFORE[view])}
      />
    </AppModal>
  );
}
