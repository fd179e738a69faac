/*
 * Raises the body's top edge to y 36 for the hump, above a lens ring of radius 38.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const CameraIcon = createIcon({
  body: 'M24 80a12 12 0 0 1 12 -12H76L96 36H160L180 68H220a12 12 0 0 1 12 12V200a12 12 0 0 1 -12 12H36a12 12 0 0 1 -12 -12Z',
  lines: disc(128, 136, 38),
});
