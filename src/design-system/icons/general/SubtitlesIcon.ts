/*
 * Swaps the short and long dashes between the two caption rows.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const SubtitlesIcon = createIcon({
  body: box(24, 48, 208, 160, 16),
  lines: 'M60 124H88M124 124H196M60 164H132M168 164H196',
});
