/*
 * Spreads two pairs of open arcs, with radius 62 and 108, around the central disc.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlLiveIcon = createIcon({
  body: disc(128, 128, 24),
  outside:
    'M84 172a62 62 0 0 1 0 -88M172 84a62 62 0 0 1 0 88M52 204a108 108 0 0 1 0 -152M204 52a108 108 0 0 1 0 152',
});
