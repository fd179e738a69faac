import { memo } from '@/helpers/memo';
import { formatNumberWithUnits } from '@/helpers/numberHelpers';
import { getRegionalTag } from './region';
import { useLanguage } from './useLanguage';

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

const getDecimalSign = (code: string): string => writeDecimal(0, code).replaceAll('0', '');

/** Counts with their unit, as the interface writes them: "1.5k" or "1,5k". */
export const useNumberWithUnits = (): typeof formatNumberWithUnits => {
  const language = useLanguage();
  return (count) => formatNumberWithUnits(count).replace('.', getDecimalSign(language));
};
