/*
 * Starts the written line at x 140, clear of the pen's foot at 92.
 */
import { createIcon } from '../createIcon';

export const PenIcon = createIcon({
  body: 'M40 216V164L160 44a16 16 0 0 1 22 0L212 74a16 16 0 0 1 0 22L92 216Z',
  outside: 'M140 216H220',
});
