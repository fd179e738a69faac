/*
 * Mirrors the open curves of the left person about x = 128 for the right one, flipping the sweep
 * flag.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const UsersThreeIcon = createIcon({
  body: `${disc(128, 116, 36)}M64 212C74 184 98 168 128 168S182 184 192 212Z`,
  outside:
    'M60 112a30 30 0 1 1 26 -48M12 172C20 150 38 138 62 140M196 112a30 30 0 1 0 -26 -48M244 172C236 150 218 138 194 140',
});
