/*
 * Draws a play triangle in a speech bubble, level with the bubble's middle.
 */
import { createIcon } from '../createIcon';
import { BUBBLE } from '../shapes';

export const TvlTipsVideoIcon = createIcon({
  body: BUBBLE,
  lines: 'M112 84L156 112L112 140Z',
  hasOneForm: true,
});
