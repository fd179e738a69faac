/*
 * Slants the spout's end, from 152,188 down to 104,220.
 */
import { createIcon } from '../createIcon';

export const FunnelIcon = createIcon({ body: 'M32 44H224L152 124V188L104 220V124Z' });
