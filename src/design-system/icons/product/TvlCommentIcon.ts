/*
 * Puts a long and a short text row on the shared bubble shape.
 */
import { createIcon } from '../createIcon';
import { BUBBLE } from '../shapes';

export const TvlCommentIcon = createIcon({
  body: BUBBLE,
  lines: 'M80 92H176M80 132H136',
});
