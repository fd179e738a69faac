/*
 * Draws a cube, its inner edges meeting at 128, 136, below two corner brackets.
 */
import { createIcon } from '../createIcon';

export const TvlThreeDIcon = createIcon({
  body: 'M128 60L196 98V170L128 208L60 170V98Z',
  lines: 'M68 102L128 136L188 102M128 136V200',
  outside: 'M28 76V28H76M180 28H228V76',
});
