import type { Ms } from '@/core/model/records/common';

const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Whole seconds that are left of a time that began at `start`; the device's clock may have been set back since. */
export const getSecondsLeft = (start: Ms, duration: Ms, now: Ms): number =>
  Math.ceil(Math.max(0, duration - Math.max(0, now - start)) / 1000);

/** As short as it can be: hours and minutes only while there are any. */
export const formatSecondsLeft = (seconds: number): string => {
  const left = Math.max(0, seconds);
  const parts = [Math.floor(left / 3600), Math.floor((left % 3600) / 60), left % 60];
  const first = parts.findIndex(Boolean);
  return parts
    .slice(first < 0 ? 2 : first)
    .map(twoDigits)
    .join(':');
};
