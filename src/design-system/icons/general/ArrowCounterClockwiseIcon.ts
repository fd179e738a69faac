/*
 * Mirrors the clockwise arrow about x = 128, so the sweep flag flips to 1.
 */
import { createIcon } from '../createIcon';

export const ArrowCounterClockwiseIcon = createIcon({ lines: 'M44 40V92H96M44 92A92 92 0 1 1 62 192' });
