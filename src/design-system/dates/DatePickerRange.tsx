/*
 * Holds a range of days and the phase that decides which end the next press sets, and leaves the
 * drawing to DatePickerField. The first press makes a range of one day and waits; a second press
 * on that day or later sets the end and closes the panel. Both presses call onChange, so an owner
 * gets the one-day range first. Moving the calendar changes only shownDate.
 */
import { useState } from 'react';
import { type DatePickerBaseProps, DatePickerField, formatDay } from './DatePickerField';
import { fromDateId, toDateId } from './monthGrid';

interface Range {
  readonly startDate: Date;
  readonly endDate: Date;
}

/** "start" waits for the last day. */
type Phase = 'idle' | 'start' | 'end';

export interface DatePickerRangeProps extends DatePickerBaseProps, Partial<Range> {
  readonly onChange?: (range: Range) => void;
}

/** A field for the days from one to another. */
export const DatePickerRange = ({
  currentDate,
  startDate,
  endDate,
  onChange,
  ...fieldProps
}: DatePickerRangeProps) => {
  const [shownDate, setShownDate] = useState(currentDate ?? startDate ?? new Date());
  // The props give the starting range only; later changes to them are not taken over.
  const [range, setRange] = useState<Partial<Range>>({ startDate, endDate });
  const [phase, setPhase] = useState<Phase>('idle');
  const [isOpen, setIsOpen] = useState(false);

  const change = (next: Range, nextPhase: Phase) => {
    setRange(next);
    setPhase(nextPhase);
    onChange?.(next);
  };

  // Ids are compared as text, which matches the order of days because year, month and day have
  // fixed widths. With 10 March waiting, a press on 5 March does nothing. After a finished range
  // the next press starts a new one.
  const choose = (dayId: string) => {
    const day = fromDateId(dayId);
    if (phase !== 'start' || !range.startDate) {
      change({ startDate: day, endDate: day }, 'start');
    } else if (dayId >= toDateId(range.startDate)) {
      change({ startDate: range.startDate, endDate: day }, 'end');
      setIsOpen(false);
    }
  };

  // While the last day is awaited both ends are equal, so the day is written once.
  const days = phase === 'end' ? [range.startDate, range.endDate] : [range.startDate];
  return (
    <DatePickerField
      {...fieldProps}
      text={days.map(formatDay).filter(Boolean).join(' - ')}
      isOpen={isOpen}
      onOpen={() => setIsOpen(true)}
      calendar={{
        mode: 'range',
        currentDate: shownDate,
        ...range,
        calendarActiveDateRanges:
          range.startDate && range.endDate
            ? [{ startId: toDateId(range.startDate), endId: toDateId(range.endDate) }]
            : [],
      }}
      anchor={range.startDate ?? shownDate}
      onDay={choose}
      onMove={setShownDate}
    />
  );
};
