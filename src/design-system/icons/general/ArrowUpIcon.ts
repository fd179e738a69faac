/*
 * Flips the down arrow about y = 128, putting the tip at 128,40.
 */
import { createIcon } from '../createIcon';

export const ArrowUpIcon = createIcon({ lines: 'M128 216V40M56 112L128 40L200 112' });
