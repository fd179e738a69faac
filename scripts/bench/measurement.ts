/**
 * One figure of a bench suite with the goal it is judged by; the helpers below condense and round
 * raw times for it.
 */
export interface Measurement {
  readonly name: string;
  readonly value: number;
  readonly unit: string;
  /** What we want it to be at most. */
  readonly limit: number;
}

/**
 * Sorts a copy. With an even count it takes the upper of the two middle values, so 1, 2, 3, 4 give
 * 3; an empty list gives 0.
 */
export const median = (values: readonly number[]): number =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;

/**
 * Keeps three decimals, so 0.12345 becomes 0.123.
 */
export const inMilliseconds = (name: string, value: number, limit: number): Measurement => ({
  name,
  value: Math.round(value * 1000) / 1000,
  unit: 'ms',
  limit,
});
