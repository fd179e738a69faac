/*
 * Draws a tick in a circle beside a cross in a slightly smaller one.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlTrueFalseIcon = createIcon({
  body: `${disc(72, 128, 48)}${disc(188, 128, 40)}`,
  lines: 'M52 130L66 144L94 114M174 114L202 142M202 114L174 142',
});
