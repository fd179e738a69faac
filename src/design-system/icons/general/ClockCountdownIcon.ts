/*
 * Leaves the rim's top right quarter open and puts two dots there instead.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const ClockCountdownIcon = createIcon({
  lines: 'M128 28A100 100 0 1 0 228 128M128 72V128H176',
  dots: `${disc(172, 39, 11)}${disc(211, 74, 11)}`,
});
