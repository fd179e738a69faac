/*
 * Sets a two-headed arrow beside rows that shorten from 88 to 40 units.
 */
import { createIcon } from '../createIcon';

export const TvlOrderIcon = createIcon({
  lines: 'M64 48V208M36 76L64 48L92 76M36 180L64 208L92 180M132 64H220M132 128H196M132 192H172',
  hasOneForm: true,
});
