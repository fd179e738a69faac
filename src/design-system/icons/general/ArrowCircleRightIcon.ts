/*
 * Ends shaft and head at 172,128, inside a disc of radius 100.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const ArrowCircleRightIcon = createIcon({
  body: disc(128, 128, 100),
  lines: 'M84 128H172M136 92L172 128L136 164',
});
