/*
 * Joins ten points, alternately outer and inner, into a five-pointed star.
 */
import { createIcon } from '../createIcon';

export const StarIcon = createIcon({
  body: 'M128 28L156 99L233 104L174 153L193 227L128 186L63 227L82 153L23 104L100 99Z',
});
