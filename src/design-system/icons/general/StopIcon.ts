/*
 * Centres a square of 160 units with slightly rounded corners.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const StopIcon = createIcon({ body: box(48, 48, 160, 160, 8) });
