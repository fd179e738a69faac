/*
 * Ends the shoulder curve about 99 units from the centre, just inside the disc's edge.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const UserCircleIcon = createIcon({
  body: disc(128, 128, 100),
  lines: `${disc(128, 108, 36)}M60 200C70 172 98 156 128 156S186 172 196 200`,
});
