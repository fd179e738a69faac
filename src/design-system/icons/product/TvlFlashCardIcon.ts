/*
 * Shows the back card only by its left and top edges.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlFlashCardIcon = createIcon({
  body: box(72, 80, 152, 120),
  outside: 'M36 160V56a12 12 0 0 1 12 -12H184',
});
