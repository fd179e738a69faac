/*
 * Crosses two bars of 96 units at the disc's centre.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const PlusCircleIcon = createIcon({ body: disc(128, 128, 100), lines: 'M80 128H176M128 80V176' });
