import type { Id } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';
import dayjs, { type Dayjs } from '@/i18n/dates';
import { PeriodFilterFromTodayToSemester } from '@/i18n/periods';

export type SessionPeriod =
  (typeof PeriodFilterFromTodayToSemester)[keyof typeof PeriodFilterFromTodayToSemester];

export const SESSION_PERIODS: readonly SessionPeriod[] = Object.values(PeriodFilterFromTodayToSemester);

const RULES: Readonly<Record<SessionPeriod, (date: Dayjs, today: Dayjs) => boolean>> = {
  today: (date, today) => date.diff(today, 'day') === 0,
  tomorrow: (date, today) => date.diff(today, 'day') === 1,
  // Whole weeks and months count. What has begun and still waits for an answer belongs to them too.
  week: (date, today) => date.diff(today, 'week') <= 1,
  month: (date, today) => date.diff(today, 'month') <= 1,
  semester: (date, today) => date.diff(today, 'year', true) <= 0.5,
};

/** Takes the start of a day. */
export const isDateInPeriodFromTodayToSemester = (period: SessionPeriod, date: Dayjs | undefined): boolean =>
  Boolean(date && RULES[period](date, dayjs().startOf('day')));

interface RegistrationFilters {
  readonly userId?: Id;
  readonly period?: SessionPeriod;
}

const byStart = (one: LessonSession, other: LessonSession): number =>
  (one.startDate ?? '').localeCompare(other.startDate ?? '');

/** The sessions in which somebody takes part, in a time, the first one first. */
export const filterRegistrations = (
  sessions: readonly LessonSession[],
  { userId, period }: RegistrationFilters,
): readonly LessonSession[] =>
  [...sessions].sort(byStart).flatMap((session) => {
    const { startDate, registrations = [] } = session;
    const day = startDate ? dayjs(startDate).startOf('day') : undefined;
    if (period && !isDateInPeriodFromTodayToSemester(period, day)) return [];
    const shown = registrations.filter(({ _userId }) => !userId || _userId === userId);
    return shown.length ? [{ ...session, registrations: shown }] : [];
  });
