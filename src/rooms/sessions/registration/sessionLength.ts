import type { Ms } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';
import { getDurationLabel } from '@/i18n/durations';
import type { Translate } from '@/i18n/translator';

const MINUTE: Ms = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** As planned, else from its beginning to its end. */
export const getSessionLength = ({ duration, startDate, endDate }: LessonSession): Ms | undefined => {
  if (duration) return duration;
  return startDate && endDate ? Date.parse(endDate) - Date.parse(startDate) : undefined;
};

/** "1 hour 30 minutes": it stands beside both times, and must agree with them. */
export const describeLength = (length: Ms, t: Translate): string =>
  [
    { unit: 'd', count: Math.floor(length / DAY) },
    { unit: 'h', count: Math.floor((length % DAY) / HOUR) },
    { unit: 'm', count: Math.floor((length % HOUR) / MINUTE) },
  ]
    .filter(({ count }) => count > 0)
    .map(({ unit, count }) => `${count} ${getDurationLabel({ unit, count, format: 'extended', t })}`)
    .join(' ');
