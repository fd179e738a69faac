/*
 * Joins both hands at 128,128, the centre of the dial.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const ClockIcon = createIcon({ body: disc(128, 128, 100), lines: 'M128 68V128H176' });
