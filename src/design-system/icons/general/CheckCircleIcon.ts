/*
 * Places a tick inside the disc, with its lowest point at 114,166.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const CheckCircleIcon = createIcon({ body: disc(128, 128, 100), lines: 'M80 132L114 166L176 98' });
