/*
 * Draws a smiling face, its eyes 36 units either side of the middle.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlSatisfactionIcon = createIcon({
  body: disc(128, 128, 100),
  lines: 'M84 148a52 52 0 0 0 88 0',
  dots: `${disc(92, 104, 12)}${disc(164, 104, 12)}`,
});
