/*
 * Flips the thumbs up drawing about y = 128, so edits to one affect the pair's symmetry.
 */
import { createIcon } from '../createIcon';

export const TvlLikeDownIcon = createIcon({
  body: 'M80 144L120 224A32 32 0 0 0 152 192V160H208a16 16 0 0 0 16 -18L212 62A16 16 0 0 0 196 48H80ZM32 48H80V144H32Z',
  lines: 'M80 60V132',
});
