/*
 * Passes the closed outline through 128,60 and 128,200, so the centre line between them splits it
 * into halves.
 */
import { createIcon } from '../createIcon';

export const BrainIcon = createIcon({
  body: 'M128 60A38 38 0 0 0 56 76A40 40 0 0 0 36 140A40 40 0 0 0 64 188A36 36 0 0 0 128 200A36 36 0 0 0 192 188A40 40 0 0 0 220 140A40 40 0 0 0 200 76A38 38 0 0 0 128 60Z',
  lines: 'M128 60V200M92 104a24 24 0 0 0 36 20M164 148a24 24 0 0 0 -36 -20',
});
