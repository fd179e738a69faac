/*
 * Draws one level bar, 176 units long, through the middle.
 */
import { createIcon } from '../createIcon';

export const MinusIcon = createIcon({ lines: 'M40 128H216' });
