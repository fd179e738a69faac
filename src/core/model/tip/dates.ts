import type { EditableTip } from '@/core/store/state/tips';
import { getLastFromTwoStringDates } from '@/i18n/dateHelpers';
import dayjs from '@/i18n/dates';

type Dates = Pick<EditableTip, 'createdAt' | 'localCreatedAt'>;

/** A tip that was not sent yet was created on the device. */
export const getFormatedTipsCreatedAt = ({ createdAt, localCreatedAt }: Dates): string | undefined => {
  const latest = getLastFromTwoStringDates<string | number | undefined>(createdAt, localCreatedAt);
  return latest ? dayjs(latest).format('LLL') : undefined;
};
