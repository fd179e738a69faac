/*
 * Hooks two open links together, the second being the first given a half turn.
 */
import { createIcon } from '../createIcon';

export const TvlLinkIcon = createIcon({
  lines:
    'M110 146a36 36 0 0 0 51 0L203 104a36 36 0 0 0 -51 -51L136 69M146 110a36 36 0 0 0 -51 0L53 152a36 36 0 0 0 51 51L120 187',
});
