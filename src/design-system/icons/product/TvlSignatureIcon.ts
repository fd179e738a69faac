/*
 * Draws one unbroken handwritten curve above a straight line at 212.
 */
import { createIcon } from '../createIcon';

export const TvlSignatureIcon = createIcon({
  lines: 'M28 212H228M36 164C76 20 140 44 96 128C64 188 112 176 140 124C148 164 176 168 220 140',
});
