/*
 * Leaves 26 units between the mark's stroke and its dot inside the octagon.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const WarningOctagonIcon = createIcon({
  body: 'M88 32H168L224 88V168L168 224H88L32 168V88Z',
  lines: 'M128 80V136',
  dots: disc(128, 174, 12),
});
