import { memo } from '@/helpers/memo';
import { getRegionalTag } from './region';

// Counts and points stand beside it, and are written in these digits.
const getFormatter = memo(
  (code: string) =>
    new Intl.NumberFormat(getRegionalTag(code), {
      numberingSystem: 'latn',
      minimumFractionDigits: 1,
      maximumFractionDigits: 1,
    }),
);

/** One decimal, as the language writes it: "3.9" or "3,9". */
export const writeDecimal = (value: number, code: string): string => getFormatter(code).format(value);
