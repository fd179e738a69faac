/*
 * Starts an open loop at the arrowhead's corner, 212,92, with radius 92.
 */
import { createIcon } from '../createIcon';

export const ArrowClockwiseIcon = createIcon({ lines: 'M212 40V92H160M212 92A92 92 0 1 0 194 192' });
