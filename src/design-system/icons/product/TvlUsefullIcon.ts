/*
 * Draws a five-pointed star as one closed body, without further strokes.
 */
import { createIcon } from '../createIcon';

export const TvlUsefullIcon = createIcon({
  body: 'M128 28L158 96L232 102L176 150L194 222L128 184L62 222L80 150L24 102L98 96Z',
});
