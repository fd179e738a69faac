/*
 * Sets four keys in a row at y 104, then one key on each side of the space bar at y 160.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const KeyboardIcon = createIcon({
  body: box(20, 60, 216, 136, 16),
  lines: 'M96 160H160',
  dots: `${disc(64, 104, 11)}${disc(107, 104, 11)}${disc(149, 104, 11)}${disc(192, 104, 11)}${disc(60, 160, 11)}${disc(196, 160, 11)}`,
});
