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
