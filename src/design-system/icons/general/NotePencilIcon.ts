/*
 * Leaves the frame's top right corner open to make room for the pencil.
 */
import { createIcon } from '../createIcon';

export const NotePencilIcon = createIcon({
  body: 'M96 160V120L184 32L224 72L136 160Z',
  outside: 'M116 48H52a12 12 0 0 0 -12 12V204a12 12 0 0 0 12 12H196a12 12 0 0 0 12 -12V140',
});
