/*
 * Draws a tick between four corner brackets, with strokes alone and no body.
 */
import { createIcon } from '../createIcon';

export const TvlSelection2Icon = createIcon({
  lines: 'M36 76V36H76M180 36H220V76M220 180V220H180M76 220H36V180M92 128L120 156L168 104',
});
