/*
 * Turns back through a half circle of radius 56, dropping 112 units.
 */
import { createIcon } from '../createIcon';

export const ArrowUUpLeftIcon = createIcon({ lines: 'M84 44L32 96L84 148M32 96H164a56 56 0 0 1 0 112H76' });
