/*
 * Sets a closed triangle between two angle brackets mirrored about x = 128.
 */
import { createIcon } from '../createIcon';

export const TvlH5pIcon = createIcon({
  body: 'M108 92L160 128L108 164Z',
  lines: 'M68 56L24 128L68 200M188 56L232 128L188 200',
  hasOneForm: true,
});
