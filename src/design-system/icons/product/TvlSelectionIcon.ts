/*
 * Draws a rounded square in the middle of four corner brackets.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlSelectionIcon = createIcon({
  body: box(92, 92, 72, 72, 8),
  outside: 'M36 76V36H76M180 36H220V76M220 180V220H180M76 220H36V180',
});
