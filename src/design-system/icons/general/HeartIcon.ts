/*
 * Meets two arcs of radius 54 at 128,70 to form the heart's dip.
 */
import { createIcon } from '../createIcon';

export const HeartIcon = createIcon({
  body: 'M128 216C68 176 24 140 24 92a54 54 0 0 1 104 -22a54 54 0 0 1 104 22C232 140 188 176 128 216Z',
});
