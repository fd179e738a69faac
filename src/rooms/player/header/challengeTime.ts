/*
 * Works out the time left from a start and a duration in milliseconds.
 */
import type { Challenge } from '@/common/navigation/lesson/lessonParams';

/** Whole seconds until a sprint ends. */
export const getSecondsLeft = ({ start, duration }: Challenge, now: number): number => {
  const total = Math.max(duration, 0) / 1000;
  const elapsed = Math.max(now - start, 0) / 1000;
  // Rounding reaches 0 slightly early: 0.4 seconds left give 0, while 0.6 give 1.
  return Math.max(Math.round(total - elapsed), 0);
};
