/*
 * Stacks two identical cards, the second with its text row 104 units lower.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlFeedIcon = createIcon({
  body: `${box(40, 36, 176, 80)}${box(40, 140, 176, 80)}`,
  lines: 'M72 76H136M72 180H136',
});
