/*
 * Draws a wide card, centred on 128, 128, with one zigzag stroke across it.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlScratchCardIcon = createIcon({
  body: box(24, 56, 208, 144),
  lines: 'M68 156L100 100L116 156L148 100L164 156L188 112',
  hasOneForm: true,
});
