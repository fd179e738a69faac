/*
 * Draws a camera, whose lens wedge starts at the box's right edge, x = 176.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlVideoIcon = createIcon({
  body: `${box(24, 60, 152, 136)}M176 112L232 76V180L176 144Z`,
});
