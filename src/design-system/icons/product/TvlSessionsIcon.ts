/*
 * Draws a calendar page with a tick, its two rings crossing the top edge.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlSessionsIcon = createIcon({
  body: box(36, 48, 184, 172),
  lines: 'M44 100H212M84 28V64M172 28V64M100 160L120 180L160 140',
});
