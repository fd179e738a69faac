import { createProductIcon } from '../createProductIcon';
import { box, disc } from '../shapes';

export const TvlImageIcon = createProductIcon({
  body: box(28, 44, 200, 168, 16),
  lines: 'M36 176L88 124L136 172L168 140L220 192',
  dots: disc(160, 92, 14),
});
