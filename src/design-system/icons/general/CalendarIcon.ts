/*
 * Lays five dots on three columns, 84, 128 and 172, leaving the second row's last place empty.
 */
import { createIcon } from '../createIcon';
import { box, disc } from '../shapes';

export const CalendarIcon = createIcon({
  body: box(36, 48, 184, 168, 16),
  lines: 'M36 96H220',
  outside: 'M84 24V48M172 24V48',
  dots: `${disc(84, 136, 12)}${disc(128, 136, 12)}${disc(172, 136, 12)}${disc(84, 176, 12)}${disc(128, 176, 12)}`,
});
