/*
 * Centres an iris ring of radius 36 in a lid shape from x 16 to 240.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const EyeIcon = createIcon({
  body: 'M16 128C48 72 86 48 128 48S208 72 240 128C208 184 170 208 128 208S48 184 16 128Z',
  lines: disc(128, 128, 36),
});
