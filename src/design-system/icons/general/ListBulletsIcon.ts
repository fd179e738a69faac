/*
 * Pairs each row with a dot at the same height, 64 units apart.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const ListBulletsIcon = createIcon({
  lines: 'M92 64H220M92 128H220M92 192H220',
  dots: `${disc(44, 64, 14)}${disc(44, 128, 14)}${disc(44, 192, 14)}`,
});
