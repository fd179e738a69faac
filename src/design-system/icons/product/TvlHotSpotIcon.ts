/*
 * Rings one dot at 148,120 with radius 28, and leaves the other dot bare.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const TvlHotSpotIcon = createIcon({
  body: box(28, 44, 200, 168, 16),
  lines: disc(148, 120, 28),
  dots: `${disc(148, 120, 8)}${disc(76, 164, 12)}`,
});
