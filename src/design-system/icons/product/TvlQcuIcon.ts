/*
 * Aligns each row with its disc's centre, and marks only the upper disc.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlQcuIcon = createIcon({
  body: `${disc(68, 74, 38)}${disc(68, 182, 38)}`,
  outside: 'M140 74H228M140 182H228',
  dots: disc(68, 74, 14),
});
