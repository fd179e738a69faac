/*
 * Ends the shackle on the box's top edge, y 108, and centres the keyhole dot.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const LockIcon = createIcon({
  body: box(48, 108, 160, 112, 16),
  outside: 'M84 108V72a44 44 0 0 1 88 0V108',
  dots: disc(128, 164, 14),
});
