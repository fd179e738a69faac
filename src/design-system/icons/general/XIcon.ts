/*
 * Crosses two diagonals at 128,128, spanning 56 to 200.
 */
import { createIcon } from '../createIcon';

export const XIcon = createIcon({ lines: 'M56 56L200 200M200 56L56 200' });
