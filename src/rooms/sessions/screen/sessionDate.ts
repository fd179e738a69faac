import type { LessonSession } from '@/core/model/records/tracks';
import dayjs from '@/i18n/dates';

/** When a session begins, else the day on which it was made. */
export const describeSessionDate = (
  session: LessonSession | undefined,
  language: string,
): string | undefined => {
  const { startDate, creationDate } = session ?? {};
  const date = startDate ?? creationDate;
  return (
    date &&
    dayjs(date)
      .locale(language)
      .format(startDate ? 'LLL' : 'LL')
  );
};

/** The name that is suggested for a session ends with its date. */
export const isDateInTitle = (
  title: string,
  { startDate, creationDate }: Pick<LessonSession, 'startDate' | 'creationDate'> = {},
  language: string,
): boolean => {
  const date = startDate ?? creationDate;
  return Boolean(date) && title.includes(dayjs(date).locale(language).format('LL'));
};
