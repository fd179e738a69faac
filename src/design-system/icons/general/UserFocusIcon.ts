/*
 * Joins head and shoulders in one body, and frames them with four open corner brackets.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const UserFocusIcon = createIcon({
  body: `${disc(128, 104, 32)}M72 188C80 164 102 152 128 152S176 164 184 188Z`,
  outside: 'M84 32H32V84M172 32H224V84M172 224H224V172M84 224H32V172',
});
