/*
 * Draws two sliders, whose tracks stop 16 units short of each knob's edge.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const TvlSettingsIcon = createIcon({
  body: `${disc(164, 80, 28)}${disc(92, 176, 28)}`,
  outside: 'M28 80H120M208 80H228M28 176H48M136 176H228',
});
