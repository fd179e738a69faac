/*
 * Sweeps two quarter arcs, of radius 172 and 100, around 44,212.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const RssSimpleIcon = createIcon({
  lines: 'M44 40A172 172 0 0 1 216 212M44 112A100 100 0 0 1 144 212',
  dots: disc(60, 196, 18),
});
