/*
 * Draws a winding line between two discs, its ends 12 units short of their edges.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlTrackIcon = createIcon({
  body: `${disc(52, 196, 24)}${disc(204, 60, 24)}`,
  outside: 'M88 196H172a34 34 0 0 0 0 -68H84a34 34 0 0 1 0 -68H168',
});
