/*
 * Pairs two arrowed arcs, the second being the first given a half turn.
 */
import { createIcon } from '../createIcon';

export const ArrowsClockwiseIcon = createIcon({
  lines: 'M212 40V92H160M212 92A92 92 0 0 0 40 104M44 216V164H96M44 164A92 92 0 0 0 216 152',
});
