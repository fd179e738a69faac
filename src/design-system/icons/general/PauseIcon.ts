/*
 * Stands two boxes 56 units wide with a gap of 48 between them.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const PauseIcon = createIcon({ body: `${box(48, 40, 56, 176, 8)}${box(152, 40, 56, 176, 8)}` });
