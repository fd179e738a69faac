/*
 * Rests the clip's arc on y 44, the board's top edge.
 */
import { createIcon } from '../createIcon';
import { box } from '../shapes';

export const ClipboardIcon = createIcon({
  body: box(44, 44, 168, 180),
  lines: 'M88 84H168',
  outside: 'M88 44a40 32 0 0 1 80 0',
});
