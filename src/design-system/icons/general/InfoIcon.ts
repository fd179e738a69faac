/*
 * Builds the letter i from a serifed stroke and a separate dot above.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const InfoIcon = createIcon({
  body: disc(128, 128, 100),
  lines: 'M108 120H128V180M108 180H148',
  dots: disc(126, 78, 13),
});
