/*
 * Cuts no corners from the plain hexagon's outline, adding a central ring of radius 38.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const NutIcon = createIcon({
  body: 'M128 28L216 78V178L128 228L40 178V78Z',
  lines: disc(128, 128, 38),
});
