/*
 * Leaves the square's top right corner open so the arrow can pass out.
 */
import { createIcon } from '../createIcon';

export const ArrowSquareOutIcon = createIcon({
  lines:
    'M152 36H220V104M220 36L132 124M188 148V204a12 12 0 0 1 -12 12H52a12 12 0 0 1 -12 -12V80a12 12 0 0 1 12 -12H108',
});
