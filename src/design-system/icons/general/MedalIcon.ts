/*
 * Starts both ribbon tails on the disc's edge, about 72 units from its centre.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const MedalIcon = createIcon({
  body: disc(128, 96, 72),
  lines: disc(128, 96, 28),
  outside: 'M80 150V232L128 208L176 232V150',
});
