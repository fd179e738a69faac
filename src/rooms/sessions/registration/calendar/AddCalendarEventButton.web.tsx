import { CalendarButton } from './CalendarButton';
import type { AddCalendarEventButtonProps } from './calendarEvent';
import { writeCalendarFile } from './calendarFile';

/** Long enough for the browser to have read it. */
const KEPT_FOR = 60_000;

/** A browser can't reach the calendar: it hands over a file that the user's calendar program opens. */
export const AddCalendarEventButton = ({ event, label }: AddCalendarEventButtonProps) => {
  const download = (): void => {
    const file = new Blob([writeCalendarFile(event)], { type: 'text/calendar;charset=utf-8' });
    const link = document.createElement('a');
    link.href = URL.createObjectURL(file);
    link.download = 'session.ics';
    link.click();
    setTimeout(() => URL.revokeObjectURL(link.href), KEPT_FOR);
  };
  return <CalendarButton label={label} onPress={download} />;
};
