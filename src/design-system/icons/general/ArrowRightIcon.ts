/*
 * Mirrors the left arrow about x = 128, putting the tip at 216,128.
 */
import { createIcon } from '../createIcon';

export const ArrowRightIcon = createIcon({ lines: 'M40 128H216M144 56L216 128L144 200' });
