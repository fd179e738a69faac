import type { LessonSession } from '@/core/model/records/tracks';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';

/** When a session begins, else the day on which it was made. */
export const describeSessionDate = ({
  startDate,
  creationDate,
}: Partial<LessonSession> = {}): string | undefined => {
  const date = startDate ?? creationDate;
  return (
    date &&
    dayjs(date)
      .locale(getLanguage())
      .format(startDate ? 'LLL' : 'LL')
  );
};
