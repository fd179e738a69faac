/*
 * Marks the tag's hole with a dot of radius 14, near its square corner.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlCategoryIcon = createIcon({
  body: 'M40 40H120L212 132a12 12 0 0 1 0 17L149 212a12 12 0 0 1 -17 0L40 120Z',
  dots: disc(84, 84, 14),
});
