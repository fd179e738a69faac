/*
 * Starts the keyhole's slot at the dot's centre, 128,152, so the two read as one shape.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const LockKeyIcon = createIcon({
  body: box(48, 108, 160, 112, 16),
  lines: 'M128 152V188',
  outside: 'M84 108V72a44 44 0 0 1 88 0V108',
  dots: disc(128, 152, 14),
});
