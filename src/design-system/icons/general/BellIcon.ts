/*
 * Hangs a separate stroke at y 220, below the bell's base at 184.
 */
import { createIcon } from '../createIcon';

export const BellIcon = createIcon({
  body: 'M56 104a72 72 0 0 1 144 0c0 56 24 68 24 80H32c0 -12 24 -24 24 -80Z',
  outside: 'M96 220H160',
});
