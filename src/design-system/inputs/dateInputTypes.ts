export interface MomentInputProps {
  readonly mode?: 'date' | 'time';
  /** Says what moment it is: the control shows no label. */
  readonly accessibilityLabel?: string;
  /** "YYYY-MM-DD" or "HH:mm", or empty. */
  readonly value: string;
  readonly onChange: (value: string) => void;
  readonly onBlur?: () => void;
  /** Where the device's picker opens while nothing is chosen. */
  readonly startDate?: Date;
  readonly minDate?: Date;
  readonly maxDate?: Date;
  /** How the device's own build writes the moment; a browser follows its user. */
  readonly format?: string;
  readonly placeholder?: string;
  readonly isDisabled?: boolean;
  /** Its owner can't take the moment, and says why beside it. */
  readonly isInvalid?: boolean;
  readonly borderColor: string;
  readonly mainColor: string;
  readonly height?: number;
}

export const MOMENT_INPUT_HEIGHT = 48;

const pad = (part: number, length = 2): string => String(part).padStart(length, '0');

/** The day that a calendar on the wall shows, whatever the language and the time zone. */
export const toDay = (date: Date): string =>
  [pad(date.getFullYear(), 4), pad(date.getMonth() + 1), pad(date.getDate())].join('-');

/** What a clock on the wall shows. */
export const toTimeOfDay = (date: Date): string => `${pad(date.getHours())}:${pad(date.getMinutes())}`;
