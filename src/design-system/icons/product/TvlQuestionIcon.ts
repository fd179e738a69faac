/*
 * Draws a question mark in a circle, its dot on the circle's vertical axis.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlQuestionIcon = createIcon({
  body: disc(128, 128, 100),
  lines: 'M104 100a26 26 0 1 1 36 24c-8 4 -12 10 -12 20',
  dots: disc(128, 180, 12),
});
