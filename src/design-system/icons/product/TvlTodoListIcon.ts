/*
 * Draws two rows, 104 units apart, each a tick followed by a line.
 */
import { createIcon } from '../createIcon';

export const TvlTodoListIcon = createIcon({
  lines: 'M28 76L48 96L84 52M28 180L48 200L84 156M124 76H228M124 180H228',
  hasOneForm: true,
});
