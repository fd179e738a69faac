/*
 * Winds a line between two discs, stopping 16 units short of each one's edge.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const PathIcon = createIcon({
  body: `${disc(56, 60, 24)}${disc(200, 196, 24)}`,
  outside: 'M96 60H172a34 34 0 0 1 0 68H84a34 34 0 0 0 0 68H160',
});
