/*
 * Narrows the glass to a waist 24 units wide at y 128.
 */
import { createIcon } from '../createIcon';

export const HourglassMediumIcon = createIcon({
  body: 'M60 32H196V68L140 128L196 188V224H60V188L116 128L60 68Z',
  lines: 'M96 76H160M128 160V192M96 192H160',
});
