/*
 * Draws a bare disc of radius 100, spanning 28 to 228 both ways.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const CircleIcon = createIcon({ body: disc(128, 128, 100) });
