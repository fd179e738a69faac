/*
 * Writes a duration as a short label and drops a part that is zero unless nothing else would
 * remain: 120 gives "2 min", 45 gives "45 sec" and 0 gives "0 sec".
 */
import type { Translate } from '@/i18n/translator';

/** "1 min 30 sec" */
export const getChosenDurationLabel = (t: Translate, totalSeconds: number): string => {
  const minutes = Math.floor(totalSeconds / 60);
  const seconds = totalSeconds - 60 * minutes;
  return [
    minutes >= 1 && `${minutes} ${t('global-user:minuteShort')}`,
    (minutes < 1 || seconds >= 1) && `${seconds} ${t('global-user:secondShort')}`,
  ]
    .filter(Boolean)
    .join(' ');
};
