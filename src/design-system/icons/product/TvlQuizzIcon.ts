/*
 * Draws a question mark in a rounded square that is centred on 128, 128.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const TvlQuizzIcon = createIcon({
  body: box(36, 36, 184, 184, 32),
  lines: 'M104 100a26 26 0 1 1 36 24c-8 4 -12 10 -12 20',
  dots: disc(128, 180, 12),
});
