/*
 * Curves the mouth upwards from y 180, because the arc's sweep flag is 1.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const SmileySadIcon = createIcon({
  body: disc(128, 128, 100),
  lines: 'M84 180a50 50 0 0 1 88 0',
  dots: `${disc(92, 108, 12)}${disc(164, 108, 12)}`,
});
