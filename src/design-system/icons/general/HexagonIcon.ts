/*
 * Stands a hexagon on its point, with upright sides at x 40 and 216.
 */
import { createIcon } from '../createIcon';

export const HexagonIcon = createIcon({ body: 'M128 28L216 78V178L128 228L40 178V78Z' });
