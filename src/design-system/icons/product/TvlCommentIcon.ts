import { createProductIcon } from '../createProductIcon';
import { BUBBLE } from '../shapes';

export const TvlCommentIcon = createProductIcon({
  body: BUBBLE,
  lines: 'M80 92H176M80 132H136',
});
