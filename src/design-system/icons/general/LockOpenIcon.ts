/*
 * Stops the shackle's right end at 170,56, 52 units above the box, so it hangs open.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const LockOpenIcon = createIcon({
  body: box(48, 108, 160, 112, 16),
  outside: 'M84 108V68a44 44 0 0 1 86 -12',
  dots: disc(128, 164, 14),
});
