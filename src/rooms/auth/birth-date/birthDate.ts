import type { MomentInputProps } from '@/design-system/inputs/dateInputTypes';
import { getNextYearsDate } from '@/i18n/clockDurations';

export interface BirthDateInputProps
  extends Omit<MomentInputProps, 'mode' | 'startDate' | 'minDate' | 'maxDate' | 'accessibilityLabel'> {
  readonly accessibilityLabel: string;
}

const GROWN_UP = -18;

/** Where the choice begins: few people sign in to learn for their work before they are grown up. */
export const getFirstShownDay = (): Date => getNextYearsDate(GROWN_UP);
