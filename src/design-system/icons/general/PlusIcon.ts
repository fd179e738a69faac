/*
 * Crosses two bars of 176 units at 128,128.
 */
import { createIcon } from '../createIcon';

export const PlusIcon = createIcon({ lines: 'M40 128H216M128 40V216' });
