/*
 * Runs the needle down from y 152, the pin head's bottom edge.
 */
import { createIcon } from '../createIcon';

export const PushPinIcon = createIcon({
  body: 'M84 28H172L164 100L208 152H48L92 100Z',
  outside: 'M128 152V232',
});
