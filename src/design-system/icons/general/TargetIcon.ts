/*
 * Nests a disc, a ring and a dot around one centre, 128,128.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TargetIcon = createIcon({
  body: disc(128, 128, 100),
  lines: disc(128, 128, 52),
  dots: disc(128, 128, 14),
});
