/*
 * Sets two upright bars 24 units either side of the disc's centre.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const PauseCircleIcon = createIcon({ body: disc(128, 128, 100), lines: 'M104 92V164M152 92V164' });
