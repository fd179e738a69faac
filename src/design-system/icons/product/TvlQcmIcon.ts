/*
 * Aligns each row with its box's centre, and ticks only the upper box.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlQcmIcon = createIcon({
  body: `${box(28, 36, 76, 76)}${box(28, 144, 76, 76)}`,
  lines: 'M52 74L62 84L82 62',
  outside: 'M140 74H228M140 182H228',
});
