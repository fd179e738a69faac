/*
 * Separates the pointed label from the left arrow, which lies below it at y 200.
 */
import { createIcon } from '../createIcon';

export const TvlLabelMatchingIcon = createIcon({
  body: 'M36 48H140L184 92L140 136H36a8 8 0 0 1 -8 -8V56a8 8 0 0 1 8 -8Z',
  lines: 'M72 92H124',
  outside: 'M96 200H216M96 200L116 180M96 200L116 220',
});
