/*
 * Starts the stand at y 188, the lowest point of the cradle's arc.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlPodcastIcon = createIcon({
  body: box(92, 24, 72, 128, 36),
  outside: 'M52 112a76 76 0 0 0 152 0M128 188V228',
});
