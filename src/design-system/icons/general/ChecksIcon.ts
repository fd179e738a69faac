/*
 * Gives the second tick a 4-unit stub, so it seems to pass behind the first.
 */
import { createIcon } from '../createIcon';

export const ChecksIcon = createIcon({ lines: 'M16 140L68 192L164 88M124 188L128 192L240 88' });
