/*
 * Centres the box on y 88, so it fills the gap between the first row's stubs.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const TvlGapFillIcon = createIcon({
  body: box(92, 60, 72, 56, 10),
  lines: 'M28 88H60M196 88H228M28 164H228M28 212H136',
  hasOneForm: true,
});
