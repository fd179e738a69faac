/*
 * Draws an upright card between two arrowheads that point away from it.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlSwipeCardIcon = createIcon({
  body: box(76, 44, 104, 168),
  outside: 'M48 92L20 128L48 164M208 92L236 128L208 164',
});
