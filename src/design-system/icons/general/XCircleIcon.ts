/*
 * Crosses two diagonals at the disc's centre, spanning 94 to 162.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const XCircleIcon = createIcon({ body: disc(128, 128, 100), lines: 'M94 94L162 162M162 94L94 162' });
