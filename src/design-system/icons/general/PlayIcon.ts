/*
 * Points a closed triangle right, from x 72 to its tip at 216,128.
 */
import { createIcon } from '../createIcon';

export const PlayIcon = createIcon({ body: 'M72 36L216 128L72 220Z' });
