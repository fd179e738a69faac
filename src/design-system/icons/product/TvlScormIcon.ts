/*
 * Draws a closed crate seen from a corner, its inner edges meeting at 128, 124.
 */
import { createIcon } from '../createIcon';

export const TvlScormIcon = createIcon({
  body: 'M128 24L220 74V182L128 232L36 182V74Z',
  lines: 'M44 78L128 124L212 78M128 124V224M84 50L172 100',
});
