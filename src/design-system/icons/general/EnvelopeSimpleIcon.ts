/*
 * Starts the flap at y 60, 4 units below the envelope's top edge.
 */
import { createIcon } from '../createIcon';

export const EnvelopeSimpleIcon = createIcon({ lines: 'M32 56H224V200H32ZM32 60L128 144L224 60' });
