/*
 * Closes the shackle on both sides of a box that has no keyhole.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const LockSimpleIcon = createIcon({
  body: box(48, 108, 160, 112, 16),
  outside: 'M84 108V72a44 44 0 0 1 88 0V108',
});
