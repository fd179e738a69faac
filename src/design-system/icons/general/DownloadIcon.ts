/*
 * Points the arrow at a notch in the tray, stopping 52 units above its floor.
 */
import { createIcon } from '../createIcon';

export const DownloadIcon = createIcon({
  body: 'M32 152H80L104 184H152L176 152H224V208a12 12 0 0 1 -12 12H44a12 12 0 0 1 -12 -12Z',
  outside: 'M128 28V132M84 88L128 132L172 88',
});
