/*
 * Bends a rising line right through a quarter arc of radius 68.
 */
import { createIcon } from '../createIcon';

export const ArrowBendUpRightIcon = createIcon({
  lines: 'M32 208V176a68 68 0 0 1 68 -68H220M168 56L220 108L168 160',
});
