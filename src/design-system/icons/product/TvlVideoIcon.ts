import { createProductIcon } from '../createProductIcon';
import { box } from '../shapes';

export const TvlVideoIcon = createProductIcon({
  body: `${box(24, 60, 152, 136)}M176 112L232 76V180L176 144Z`,
});
