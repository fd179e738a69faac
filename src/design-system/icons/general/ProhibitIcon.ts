/*
 * Ends the slash about 96 units from the centre, just inside the disc's edge.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const ProhibitIcon = createIcon({ body: disc(128, 128, 100), lines: 'M60 60L196 196' });
