/*
 * Runs a shaft left to 40,128, which is also the head's vertex.
 */
import { createIcon } from '../createIcon';

export const ArrowLeftIcon = createIcon({ lines: 'M216 128H40M112 56L40 128L112 200' });
