/*
 * Passes its three discs as body, not dots, spaced 84 units apart.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const DotsThreeOutlineIcon = createIcon({
  body: `${disc(44, 128, 20)}${disc(128, 128, 20)}${disc(212, 128, 20)}`,
});
