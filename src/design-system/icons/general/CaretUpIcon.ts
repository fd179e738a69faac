/*
 * Flips the down caret about y = 128, moving the tip to 128,84.
 */
import { createIcon } from '../createIcon';

export const CaretUpIcon = createIcon({ lines: 'M48 164L128 84L208 164' });
