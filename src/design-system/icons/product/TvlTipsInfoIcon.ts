import { createProductIcon } from '../createProductIcon';
import { BUBBLE, disc } from '../shapes';

export const TvlTipsInfoIcon = createProductIcon({
  body: BUBBLE,
  lines: 'M128 108V148',
  dots: disc(128, 80, 12),
  hasOneForm: true,
});
