import dayjs from '@/i18n/dates';
import { getLastFromTwoStringDates } from '@/store/helpers/dateHelpers';
import type { EditableTip } from '@/store/state/tips';

type Dates = Pick<EditableTip, 'createdAt' | 'localCreatedAt'>;

/** A tip that was not sent yet was created on the device. */
export const getFormatedTipsCreatedAt = ({ createdAt, localCreatedAt }: Dates): string | undefined => {
  const latest = getLastFromTwoStringDates<string | number | undefined>(createdAt, localCreatedAt);
  return latest ? dayjs(latest).format('LLL') : undefined;
};
