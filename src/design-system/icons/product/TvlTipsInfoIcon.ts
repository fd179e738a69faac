/*
 * Draws the letter i in a speech bubble, its dot above the stem.
 */
import { createIcon } from '../createIcon';
import { BUBBLE, disc } from '../shapes';

export const TvlTipsInfoIcon = createIcon({
  body: BUBBLE,
  lines: 'M128 108V148',
  dots: disc(128, 80, 12),
  hasOneForm: true,
});
