/*
 * Draws a light bulb with its filament, and a base line set apart below the glass.
 */
import { createIcon } from '../createIcon';

export const TvlTipsIcon = createIcon({
  body: 'M92 180C64 160 52 136 52 108A76 76 0 0 1 204 108C204 136 192 160 164 180Z',
  lines: 'M128 172V128M104 112L128 132L152 112',
  outside: 'M96 220H160',
});
