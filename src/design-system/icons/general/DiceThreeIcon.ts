/*
 * Steps three pips down the diagonal, 40 units apart on each axis.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const DiceThreeIcon = createIcon({
  body: box(40, 40, 176, 176, 24),
  dots: `${disc(88, 88, 14)}${disc(128, 128, 14)}${disc(168, 168, 14)}`,
});
