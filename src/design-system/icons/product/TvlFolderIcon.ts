/*
 * Steps the top edge from y 48 down to 76 to form the tab.
 */
import { createIcon } from '../createIcon';

export const TvlFolderIcon = createIcon({
  body: 'M32 64a16 16 0 0 1 16 -16H96L120 76H208a16 16 0 0 1 16 16V192a16 16 0 0 1 -16 16H48a16 16 0 0 1 -16 -16Z',
});
