const isNumber = (value: unknown): value is number => Number.isFinite(value);

export const sum = (a: unknown, b: unknown): number => (isNumber(a) ? a : 0) + (isNumber(b) ? b : 0);

/** Whole per cent, 100 at most; 0 when there is nothing to compare with. */
export const getPercentage = (part: unknown, total: unknown): number =>
  isNumber(part) && isNumber(total) && part && total ? Math.min(100, Math.round((part / total) * 100)) : 0;

export const getAverage = (total: unknown, count: unknown): number =>
  isNumber(total) && isNumber(count) && total && count ? Math.round(total / count) : 0;

/** The nearest multiple of `step`; halves go up, or down when told so. */
export const roundInteger = (value: number, step: number, areHalvesRoundedDown = false): number => {
  const remainder = value % step;
  const isUp = areHalvesRoundedDown ? remainder > step / 2 : remainder >= step / 2;
  return isUp ? value + step - remainder : value - remainder;
};

export const getSafeNumber = (value: unknown, defaultValue = 0): number => {
  const number = Number(value);
  return Number.isFinite(number) ? number : defaultValue;
};

const UNITS: readonly (readonly [size: number, symbol: string])[] = [
  [1e18, 'E'],
  [1e15, 'P'],
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'k'],
  [1, ''],
];

/** 1500 reads "1.5k". Counts are never rounded up: 999,999 is not a million yet. */
export const formatNumberWithUnits = ({ num }: { readonly num?: number | null }): string => {
  const unit = UNITS.find(([size]) => size <= (num ?? 0));
  if (!num || !unit) return '0';
  const quotient = num / unit[0];
  return `${quotient < 100 ? Math.floor(quotient * 10) / 10 : Math.floor(quotient)}${unit[1]}`;
};

/** 1234567 reads "1 234 567". */
export const formatNumberWithSpaces = (value: number): string => {
  const [whole = '', fraction] = String(value).split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ' ');
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
};

export const shortenNumber = (value: number): string => formatNumberWithUnits({ num: Math.round(value) });

export const shortenNumberWithDecimal = (value: number): string =>
  formatNumberWithUnits({ num: Math.round(value * 10) / 10 });

export const shortenBigDecimal = (value: number): string => (value < 1 ? '< 1' : shortenNumber(value));
