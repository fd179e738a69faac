/*
 * Stacks three equal strokes, 64 units apart, from x 40 to 216.
 */
import { createIcon } from '../createIcon';

export const ListIcon = createIcon({ lines: 'M40 64H216M40 128H216M40 192H216' });
