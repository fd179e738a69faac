/*
 * Leaves 24 units between the end of the mark's stroke and the top of its dot.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const WarningIcon = createIcon({
  body: 'M112 46a18 18 0 0 1 32 0L226 188a18 18 0 0 1 -16 28H46a18 18 0 0 1 -16 -28Z',
  lines: 'M128 100V144',
  dots: disc(128, 180, 12),
});
