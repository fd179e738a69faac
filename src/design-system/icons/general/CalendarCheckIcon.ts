/*
 * Ends both hooks at y 48, the box's top edge, above a ticked page.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const CalendarCheckIcon = createIcon({
  body: box(36, 48, 184, 168, 16),
  lines: 'M36 96H220M92 156L116 180L164 132',
  outside: 'M84 24V48M172 24V48',
});
