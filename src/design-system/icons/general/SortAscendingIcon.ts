/*
 * Lengthens the rows downwards, 48, 72 then 96 units, beside an up arrow.
 */
import { createIcon } from '../createIcon';

export const SortAscendingIcon = createIcon({
  lines: 'M36 68H84M36 128H108M36 188H132M188 204V52M144 96L188 52L232 96',
});
