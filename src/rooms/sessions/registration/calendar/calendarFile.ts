import { type CalendarEvent, REMINDER } from './calendarEvent';

const escape = (text: string): string => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');

/** 20261225T090000Z */
const formatDate = (date: Date): string => date.toISOString().replace(/[-:]|\.\d+/g, '');

const LONGEST_LINE = 74;

/** In bytes, as the file is written. */
const getSize = (character: string): number => {
  const code = character.codePointAt(0) ?? 0;
  return 1 + [0x80, 0x800, 0x1_0000].filter((limit) => code >= limit).length;
};

/** A line holds 75 bytes at most; what follows stands on the next ones, each after a blank. */
const fold = (line: string): string => {
  const parts = [''];
  let length = 0;
  for (const character of line) {
    const size = getSize(character);
    if (length + size > LONGEST_LINE) {
      parts.push('');
      length = 1;
    }
    parts[parts.length - 1] += character;
    length += size;
  }
  return parts.join('\r\n ');
};

/** An event as every calendar program reads it. */
export const writeCalendarFile = ({ title, startDate, endDate, location, notes }: CalendarEvent): string =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Learning//Sessions//EN',
    'BEGIN:VEVENT',
    // The same event once more replaces the first one.
    `UID:${startDate.getTime()}-${title.replace(/\W/g, '')}`,
    `DTSTAMP:${formatDate(new Date())}`,
    `DTSTART:${formatDate(startDate)}`,
    `DTEND:${formatDate(endDate)}`,
    `SUMMARY:${escape(title)}`,
    ...(location ? [`LOCATION:${escape(location)}`] : []),
    ...(notes ? [`DESCRIPTION:${escape(notes)}`] : []),
    'BEGIN:VALARM',
    'ACTION:DISPLAY',
    `DESCRIPTION:${escape(title)}`,
    `TRIGGER:-PT${REMINDER}M`,
    'END:VALARM',
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ]
    .map(fold)
    .join('\r\n');
