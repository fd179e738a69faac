/*
 * Draws a globe: a circle, its equator and two meridians that meet at both ends.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlWebIcon = createIcon({
  body: disc(128, 128, 100),
  lines: 'M36 128H220M128 32C84 72 84 184 128 224C172 184 172 72 128 32',
});
