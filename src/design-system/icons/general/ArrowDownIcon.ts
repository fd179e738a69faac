/*
 * Runs a shaft down to 128,216, where both head strokes meet it.
 */
import { createIcon } from '../createIcon';

export const ArrowDownIcon = createIcon({ lines: 'M128 40V216M56 144L128 216L200 144' });
