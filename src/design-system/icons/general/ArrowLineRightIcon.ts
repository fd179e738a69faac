/*
 * Stops a right arrow at x 172, 44 units before the bar.
 */
import { createIcon } from '../createIcon';

export const ArrowLineRightIcon = createIcon({ lines: 'M32 128H172M108 64L172 128L108 192M216 40V216' });
