export interface DateInputProps {
  readonly label: string;
  /** "YYYY-MM-DD", or empty. */
  readonly value: string;
  readonly onChange: (value: string) => void;
  /** Where the device's calendar opens while nothing is chosen. */
  readonly startDate: Date;
  readonly mainColor: string;
}

const pad = (part: number, length = 2): string => String(part).padStart(length, '0');

/** The day that a calendar on the wall shows, whatever the language and the time zone. */
export const toDay = (date: Date): string =>
  [pad(date.getFullYear(), 4), pad(date.getMonth() + 1), pad(date.getDate())].join('-');
