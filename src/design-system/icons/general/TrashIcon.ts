/*
 * Lays the lid along y 68, the bin's top edge, with the handle rising to 36.
 */
import { createIcon } from '../createIcon';

export const TrashIcon = createIcon({
  body: 'M56 68H200V208a12 12 0 0 1 -12 12H68a12 12 0 0 1 -12 -12Z',
  lines: 'M104 108V176M152 108V176',
  outside: 'M32 68H224M92 68V36H164V68',
});
