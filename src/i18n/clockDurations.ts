/**
 * Splits milliseconds into hours, minutes and seconds and writes them as on a clock. The
 * formatters and the getter share one split, which drops fractions of a second.
 */
const SECOND = 1000;
/**
 * From here on the unit is the second, while SECOND itself counts milliseconds.
 */
const MINUTE = 60;
const HOUR = 60 * MINUTE;

const pad = (number: number): string => String(number).padStart(2, '0');

/**
 * Whole days fall away: 90,061,000 ms are 90,061 s, less 86,400 leaves 3,661 s, so 1 hour, 1
 * minute and 1 second.
 */
const getParts = (durationInMs: number) => {
  const seconds = Math.floor(durationInMs / SECOND) % (24 * HOUR);
  return {
    hours: Math.floor(seconds / HOUR),
    minutes: Math.floor(seconds / MINUTE) % 60,
    seconds: seconds % MINUTE,
  };
};

/** "01:02:05", "04:05" or "05": no part that is empty at the start. */
export const formatDuration = (durationInMs: number = 0): string => {
  if (!Number.isFinite(durationInMs)) return '00:00:00';
  const { hours, minutes, seconds } = getParts(durationInMs);
  if (hours) return [hours, minutes, seconds].map(pad).join(':');
  return minutes ? `${pad(minutes)}:${pad(seconds)}` : pad(seconds);
};

/** As above, but always with minutes: "00:05". */
export const formatDurationToTime = (durationInMs: number): string => {
  const { hours, minutes, seconds } = getParts(durationInMs);
  return (hours ? [hours, minutes, seconds] : [minutes, seconds]).map(pad).join(':');
};

export const getHoursAndMinutesFromDuration = (durationInMs: number = 0) => {
  const { hours, minutes } = getParts(Number.isFinite(durationInMs) ? durationInMs : 0);
  return { hours, minutes };
};

/** Today, some years on or back. */
export const getNextYearsDate = (years: number): Date => {
  const date = new Date();
  // From 29 February into a year without one, the date rolls on to 1 March.
  date.setFullYear(date.getFullYear() + years);
  return date;
};
