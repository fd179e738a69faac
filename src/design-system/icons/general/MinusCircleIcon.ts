/*
 * Centres a bar 96 units long in a disc of radius 100.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const MinusCircleIcon = createIcon({ body: disc(128, 128, 100), lines: 'M80 128H176' });
