/*
 * Closes the ring with two half arcs, so the tail continues from 168,128.
 */
import { createIcon } from '../createIcon';

export const AtIcon = createIcon({
  lines: 'M168 128a40 40 0 1 1 -80 0a40 40 0 1 1 80 0V136a28 28 0 0 0 56 0V128a96 96 0 1 0 -38 76',
});
