/*
 * Gives the hole and the pin's round head the same centre, 128,108.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const MapPinIcon = createIcon({
  body: 'M128 236C84 192 44 152 44 108a84 84 0 0 1 168 0C212 152 172 192 128 236Z',
  lines: disc(128, 108, 30),
});
