/*
 * Shows a closed lid with three lashes below it, not a slash.
 */
import { createIcon } from '../createIcon';

export const EyeSlashIcon = createIcon({
  lines: 'M24 96C52 140 86 160 128 160S204 140 232 96M128 160V208M72 148L48 188M184 148L208 188',
});
