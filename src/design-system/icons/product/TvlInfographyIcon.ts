import { createProductIcon } from '../createProductIcon';
import { box } from '../shapes';

export const TvlInfographyIcon = createProductIcon({
  body: box(36, 36, 184, 184, 16),
  lines: 'M88 176V136M128 176V80M168 176V108',
});
