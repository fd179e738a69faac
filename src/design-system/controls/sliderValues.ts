export interface SliderRange {
  readonly minimum: number;
  readonly maximum: number;
  readonly step: number;
}

const clamp = (value: number, lowest: number, highest: number): number =>
  Math.min(Math.max(value, lowest), highest);

/** Where a value stands between the ends, from 0 to 1. */
export const getRatio = (value: number, { minimum, maximum }: SliderRange): number =>
  clamp((value - minimum) / (maximum - minimum || 1), 0, 1);

/** The nearest step to a value. Steps are counted from the minimum, and the last one may lie below the maximum. */
export const toStep = (value: number, { minimum, maximum, step }: SliderRange): number => {
  const lastStep = Math.floor((maximum - minimum) / step + 1e-9);
  const nearest = clamp(Math.round((value - minimum) / step), 0, Math.max(0, lastStep));
  // Tenths add up to numbers such as 0.30000000000000004.
  return Number((minimum + nearest * step).toFixed(10));
};

export const getValueAt = (ratio: number, range: SliderRange): number =>
  toStep(range.minimum + clamp(ratio, 0, 1) * (range.maximum - range.minimum), range);
