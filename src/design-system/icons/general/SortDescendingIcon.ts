/*
 * Shortens the rows downwards, 96, 72 then 48 units, beside a down arrow.
 */
import { createIcon } from '../createIcon';

export const SortDescendingIcon = createIcon({
  lines: 'M36 68H132M36 128H108M36 188H84M188 52V204M144 160L188 204L232 160',
});
