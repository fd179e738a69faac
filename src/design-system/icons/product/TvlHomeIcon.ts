/*
 * Leaves the door open at y 216, where the house's own floor closes it.
 */
import { createIcon } from '../createIcon';

export const TvlHomeIcon = createIcon({
  body: 'M40 112L128 36L216 112V208a8 8 0 0 1 -8 8H48a8 8 0 0 1 -8 -8Z',
  lines: 'M104 216V152H152V216',
});
