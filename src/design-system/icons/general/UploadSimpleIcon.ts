/*
 * Reuses the simple download icon's tray, with the arrow pointing up to y 36.
 */
import { createIcon } from '../createIcon';

export const UploadSimpleIcon = createIcon({
  lines: 'M128 156V36M80 84L128 36L176 84M40 148V204a12 12 0 0 0 12 12H204a12 12 0 0 0 12 -12V148',
});
