import dayjs from '@/i18n/dates';
import { getLanguage, type Translate, translate } from '@/i18n/translator';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const isTime = (ms: unknown): ms is number => typeof ms === 'number' && ms >= 0;
const pad = (count: number, length = 2): string => String(Math.floor(count)).padStart(length, '0');

/** "02:05". Whole hours are left to texts that say so. */
export const formatTime = (ms: unknown = 0): string =>
  isTime(ms) ? `${pad((ms % HOUR) / MINUTE)}:${pad((ms % MINUTE) / SECOND)}` : '00:00';

/** "01:02:05.042" */
export const formatTimeWithMs = (ms: unknown): string =>
  isTime(ms) ? `${pad((ms % DAY) / HOUR)}:${formatTime(ms)}.${pad(ms % SECOND, 3)}` : '00:00:00.000';

type DurationFormat = 'short' | 'extended';

export const getDurationLabel = ({
  unit,
  count = 0,
  format = 'short',
  t = translate,
}: {
  readonly unit: string;
  readonly count?: number;
  readonly format?: DurationFormat;
  readonly t?: Translate;
}): string =>
  t(
    `global-user:duration.durationLabels${format === 'extended' ? 'Standard' : 'Short'}.${count === 1 ? unit : unit + unit}`,
  );

/** "1 hr 30 mins" */
export const getReadableDuration = ({
  durationInMs = 0,
  format = 'short',
}: {
  readonly durationInMs?: number;
  readonly format?: DurationFormat;
} = {}): string => {
  const duration = dayjs.duration(durationInMs);
  const parts = [
    { unit: 'h', count: duration.hours() },
    { unit: 'm', count: duration.minutes() },
    { unit: 's', count: duration.seconds() },
  ].filter(({ count }) => count);
  return (parts.length ? parts : [{ unit: 's', count: 0 }])
    .map(({ unit, count }) => `${count} ${getDurationLabel({ unit, count, format })}`)
    .join(' ');
};

/**
 * The nearest whole unit, as people say it: "5 min". It is measured from a fixed moment. The date library's own way takes
 * the clock's, twice, and the time between the two would decide how a half is rounded.
 */
export const humanize = (ms: number, language = getLanguage()): string => {
  const start = dayjs(0);
  return start.add(ms, 'ms').locale(language).from(start, true);
};

export const humanizeDuration = (ms: number | undefined, language?: string): string =>
  ms ? humanize(ms, language) : '0';
