import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const TvlImageIcon = createIcon({
  body: box(28, 44, 200, 168, 16),
  lines: 'M36 176L88 124L136 172L168 140L220 192',
  dots: disc(160, 92, 14),
});
