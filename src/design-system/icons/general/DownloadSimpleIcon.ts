/*
 * Dips the arrow to y 156, below the tray's rim at 148.
 */
import { createIcon } from '../createIcon';

export const DownloadSimpleIcon = createIcon({
  lines: 'M128 36V156M80 108L128 156L176 108M40 148V204a12 12 0 0 0 12 12H204a12 12 0 0 0 12 -12V148',
});
