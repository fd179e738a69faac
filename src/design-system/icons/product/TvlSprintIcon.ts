/*
 * Draws a lightning bolt as one closed body, with no strokes of its own.
 */
import { createIcon } from '../createIcon';

export const TvlSprintIcon = createIcon({
  body: 'M156 24L48 148H116L100 232L208 108H140Z',
});
