/*
 * Starts and ends the pulse line at y 128, inside the heart's outline.
 */
import { createIcon } from '../createIcon';

export const TvlLifeQuizzIcon = createIcon({
  body: 'M128 216C44 164 24 124 24 92A52 52 0 0 1 128 72A52 52 0 0 1 232 92C232 124 212 164 128 216Z',
  lines: 'M60 128H104L120 104L140 152L152 128H196',
});
