/*
 * Leaves 28 units between the head disc and the closed shoulders below it.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const UserIcon = createIcon({
  body: `${disc(128, 84, 52)}M28 220C42 184 80 164 128 164S214 184 228 220Z`,
});
