/*
 * Opposes two arrows, the second being the first given a half turn.
 */
import { createIcon } from '../createIcon';

export const SwapIcon = createIcon({
  lines: 'M40 84H216M176 44L216 84L176 124M216 172H40M80 132L40 172L80 212',
});
