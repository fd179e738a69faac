/*
 * Stands three bars on y 176, with heights of 40, 96 and 68.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlInfographyIcon = createIcon({
  body: box(36, 36, 184, 184, 16),
  lines: 'M88 176V136M128 176V80M168 176V108',
});
