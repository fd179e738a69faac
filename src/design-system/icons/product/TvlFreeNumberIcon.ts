/*
 * Writes a 1 and a 2, then a 4-unit stroke that reads as a point.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlFreeNumberIcon = createIcon({
  body: box(28, 60, 200, 136),
  lines: 'M68 108L84 96V160M124 108a18 18 0 1 1 32 12L120 160H160M188 160H192',
});
