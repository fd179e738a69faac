import type { EditableTip } from '@/core/store/state/tips';
import { getLastFromTwoStringDates } from '@/i18n/dateHelpers';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';

type Dates = Pick<EditableTip, 'createdAt' | 'localCreatedAt'>;

/** A tip that was not sent yet was created on the device. */
export const getFormatedTipsCreatedAt = (
  { createdAt, localCreatedAt }: Dates,
  language = getLanguage(),
): string | undefined => {
  const latest = getLastFromTwoStringDates<string | number | undefined>(createdAt, localCreatedAt);
  return latest ? dayjs(latest).locale(language).format('LLL') : undefined;
};
