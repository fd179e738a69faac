/*
 * Holds one date that serves as the text, the active day and the month on show. A pressed day
 * closes the panel and calls onChange. Moving to another month or year replaces the date and the
 * text too, but without calling onChange.
 */
import { useState } from 'react';
import { type DatePickerBaseProps, DatePickerField, formatDay } from './DatePickerField';
import { fromDateId, toDateId } from './monthGrid';

export interface DatePickerSingleProps extends DatePickerBaseProps {
  readonly onChange?: (date: Date) => void;
}

/** A field for one day. */
export const DatePickerSingle = ({ currentDate, onChange, ...fieldProps }: DatePickerSingleProps) => {
  const [date, setDate] = useState(currentDate);
  const [isOpen, setIsOpen] = useState(false);
  // Without a date the calendar opens on today, while the text stays empty and no day is active.
  const shownDate = date ?? new Date();
  const id = toDateId(shownDate);

  const choose = (dayId: string) => {
    const day = fromDateId(dayId);
    setDate(day);
    setIsOpen(false);
    onChange?.(day);
  };

  return (
    <DatePickerField
      {...fieldProps}
      text={formatDay(date)}
      isOpen={isOpen}
      onOpen={() => setIsOpen(true)}
      calendar={{
        mode: 'single',
        currentDate: shownDate,
        calendarActiveDateRanges: date ? [{ startId: id, endId: id }] : [],
      }}
      anchor={shownDate}
      onDay={choose}
      onMove={setDate}
    />
  );
};
