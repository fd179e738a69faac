import type { Ms } from '@/core/model/records/common';

const MINUTE: Ms = 60_000;
const HOUR: Ms = 60 * MINUTE;
const QUARTERS = 4;

/** Where the scale ends, so that its quarters are times that people read easily. */
export const getScaleEnd = (longest: Ms): Ms => {
  if (longest < MINUTE) return MINUTE;
  if (longest > 10 * MINUTE && longest < HOUR) return HOUR;
  const step = QUARTERS * (longest < HOUR ? MINUTE : HOUR);
  return Math.ceil(longest / step) * step;
};

export const getScaleTicks = (end: Ms): readonly Ms[] =>
  Array.from({ length: QUARTERS + 1 }, (_, index) => (end / QUARTERS) * (QUARTERS - index));
