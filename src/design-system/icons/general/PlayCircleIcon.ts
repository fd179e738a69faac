/*
 * Closes the triangle with Z although it belongs to lines, not body.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const PlayCircleIcon = createIcon({ body: disc(128, 128, 100), lines: 'M108 88L168 128L108 168Z' });
