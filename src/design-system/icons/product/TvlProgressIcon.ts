/*
 * Ends the rising line at 220,76, which is also the arrowhead's corner.
 */
import { createIcon } from '../createIcon';

export const TvlProgressIcon = createIcon({
  lines: 'M28 192L96 124L136 164L220 76M156 76H220V140',
});
