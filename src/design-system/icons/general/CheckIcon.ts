/*
 * Draws a tick whose short and long strokes meet at 96,196.
 */
import { createIcon } from '../createIcon';

export const CheckIcon = createIcon({ lines: 'M36 136L96 196L220 68' });
