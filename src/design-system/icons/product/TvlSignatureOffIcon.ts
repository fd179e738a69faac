/*
 * Draws a handwritten curve above a line, with a diagonal stroke across to cancel it.
 */
import { createIcon } from '../createIcon';

export const TvlSignatureOffIcon = createIcon({
  lines:
    'M28 212H228M36 164C76 20 140 44 96 128C64 188 112 176 140 124C148 164 176 168 220 140M44 36L212 196',
  hasOneForm: true,
});
